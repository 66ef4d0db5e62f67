namespace Vyx2.Core;

/// <summary>An upright rectangle by its corners.</summary>
public readonly record struct RectCorners(float MinX, float MinY, float MaxX, float MaxY);
