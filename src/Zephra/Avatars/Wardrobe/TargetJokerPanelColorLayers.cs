namespace Zephra.Avatars;

/// <summary>Names the layers that the colour picker paints among the shared values.</summary>
public sealed class TargetJokerPanelColorLayers;
