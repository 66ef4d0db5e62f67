namespace Zephra.Hud;

/// <summary>
/// Ends the trial of a mixed colour, because the player has declined the offer with which he could keep it, or makes the thing a favourite. If he may not
/// keep the colour, the thing gets back the one from before. The mixer stays open.
/// </summary>
public sealed class TakeMixedColorBackEvent : EventBase;
