namespace Vyx2.Shops;

/// <summary>The key under which the global values store the panel that was opened last.</summary>
public sealed class LastOpenedUILoadable;
