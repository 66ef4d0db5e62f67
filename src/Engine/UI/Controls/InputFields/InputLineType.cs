namespace Engine.UI;

/// <summary>How many lines a field has and what Enter does there. The numbers stand in files.</summary>
public enum InputLineType
{
    Single = 0,
    MultiSubmit = 1,
    MultiNewLine = 2,
}
