namespace Zephra.UI;

/// <param name="itemListDeltaMovement">The distance moved.</param>
/// <param name="dragNDropDeltaMovement">The distance that was requested.</param>
public delegate void ScrollRectScrollEvent(float itemListDeltaMovement, float dragNDropDeltaMovement);
