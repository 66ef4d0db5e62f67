namespace Zephra.Analytics;

/// <summary>Additional information that is sent with an event, such as about the player or his device.</summary>
public abstract class QuillfenBaseContext;
