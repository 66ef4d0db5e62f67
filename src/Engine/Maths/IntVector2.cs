namespace Engine;

/// <summary>Two whole numbers, such as a cell of a grid or horizontal and vertical gaps.</summary>
public readonly record struct IntVector2(int X, int Y);
