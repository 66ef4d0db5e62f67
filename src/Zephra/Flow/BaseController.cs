namespace Zephra.Flow;

/// <summary>A long-lived part of the game that screens and event handlers find in <see cref="Controllers"/>.</summary>
public abstract class BaseController;
