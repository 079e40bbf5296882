/**
 * Keeps a value and mirrors it on its element as a percentage, for attribute and style: with a max
 * of 200, 50 becomes 25% and 300 stays at 100%.
 */
export class VistaroProgressBar {
  readonly element = document.createElement('div')
  #value = 0

  constructor(
    id: string,
    readonly max = 100,
  ) {
    this.element.id = id
    this.element.className = 'vistaro-progress-element'
    this.element.dataset.max = String(max)
    this.value = 0
  }

  get value() {
    return this.#value
  }

  set value(value: number) {
    this.#value = value
    const percentage = value < this.max ? (100 * value) / this.max : 100
    this.element.dataset.value = String(percentage)
    this.element.style.setProperty('--progress-percentage', `${percentage}%`)
  }
}
