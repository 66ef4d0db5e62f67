namespace Zephra.Shops;

/// <summary>The key, in the global values, of the container in which a shop's panels open.</summary>
public sealed class TargetContainerUI;
