namespace Zephra.Core;

/// <summary>A screen in pixels.</summary>
public readonly record struct FakeDeviceResolution(string Name, int Width, int Height);
