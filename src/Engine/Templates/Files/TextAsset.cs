using System.Text;

namespace Engine;

/// <summary>The unchanged content of a file. Settings can refer to it like to any other asset.</summary>
public sealed class TextAsset(byte[] bytes, string name = "") : EngineObject
{
    private string? text;

    public TextAsset(string text, string name = "")
        : this(Encoding.UTF8.GetBytes(text), name)
    {
    }

    public override string Name { get; set; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => text ??= new StreamReader(new MemoryStream(Bytes)).ReadToEnd();

    protected override void Release()
    {
    }
}
