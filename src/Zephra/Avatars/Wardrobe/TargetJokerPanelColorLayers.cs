namespace Zephra.Avatars;

/// <summary>The key under which the global values keep the layers that the colour picker changes.</summary>
public sealed class TargetJokerPanelColorLayers;
