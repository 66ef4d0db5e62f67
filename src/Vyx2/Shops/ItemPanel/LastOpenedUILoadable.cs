namespace Vyx2.Shops;

/// <summary>Names, among the shared values, the panel that was opened last.</summary>
public sealed class LastOpenedUILoadable;
