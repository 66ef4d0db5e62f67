namespace Zephra.Hud;

/// <summary>The player takes a mixed colour for his, or was refused it. If he may not keep it, the thing gets back the one from before he mixed, and he can go on from there.</summary>
public sealed class StopMixingEvent : EventBase;
