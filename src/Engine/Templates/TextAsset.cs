namespace Engine;

/// <summary>A text file of the content as an object that settings can refer to and loaders can hold.</summary>
public sealed class TextAsset(string text, string name = "") : EngineObject
{
    public override string Name { get; set; } = name;

    public string Text { get; } = text;

    protected override void Release()
    {
    }
}
