namespace Vyx2.Core;

/// <summary>A rectangle that is not rotated, given by its lowest and highest coordinates.</summary>
public readonly record struct RectCorners(float MinX, float MinY, float MaxX, float MaxY);
