namespace Zephra.Analytics;

/// <summary>Describes the player, his device or a thing to those who read an event.</summary>
public abstract class QuillfenBaseContext;
