/*
 * Signals that a drag has begun or ended, without details.
 */
namespace Zephra.UI;

public delegate void ScrollRectDragEvent();
