namespace Engine.UI;

/// <summary>How many lines a field has, and what Enter does in it. Files store these numbers, so they must stay the same.</summary>
public enum InputLineType
{
    Single = 0,
    MultiSubmit = 1,
    MultiNewLine = 2,
}
