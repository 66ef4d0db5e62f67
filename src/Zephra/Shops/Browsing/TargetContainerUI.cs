namespace Zephra.Shops;

/// <summary>Names, among the shared values, the container in which a shop's panels open.</summary>
public sealed class TargetContainerUI;
