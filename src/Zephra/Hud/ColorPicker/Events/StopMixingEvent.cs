namespace Zephra.Hud;

/// <summary>The player goes on to something else while he mixes a colour. If he may not keep it, the thing gets back the one from before.</summary>
public sealed class StopMixingEvent : EventBase;
