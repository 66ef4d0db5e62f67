namespace Zephra.Core;

/// <summary>The size of a simulated screen in pixels.</summary>
public readonly record struct FakeDeviceResolution(string Name, int Width, int Height);
