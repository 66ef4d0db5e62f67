namespace Engine.Text;

/// <summary>The colours at the four corners of a line of text.</summary>
public readonly record struct TextGradient(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight);
