namespace Zephra.UI;

/// <param name="itemListDeltaMovement">The movement that was made.</param>
/// <param name="dragNDropDeltaMovement">The movement that was asked for.</param>
public delegate void ScrollRectScrollEvent(float itemListDeltaMovement, float dragNDropDeltaMovement);
