namespace Zephra.Core;

/// <summary>The size of a picture in whole pixels.</summary>
public readonly record struct PixelSize(int Width, int Height);
