namespace Engine;

/// <summary>Two whole numbers: a place in a grid, or gaps across and up.</summary>
public readonly record struct IntVector2(int X, int Y);
