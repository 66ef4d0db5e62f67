using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows a template of the game inside a layout. The template cannot be changed after it was created.</summary>
[UIBaseSetup(Element = TypeName, Owner = "VYX2Element")]
public sealed class VYXTemplateUI : UIBase
{
    public const string TypeName = "vyxtemplateUI";

    private const string TemplateKey = "VYXTemplateKey";

    private bool hasBeenCreated;

    public string Key { get; private set; } = "";

    public override string GetTypeName() => TypeName;

    public override void Generate() => SerializeChildren = false;

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        if (hasBeenCreated)
            return;

        Key = data.GetString(TemplateKey, Key) ?? "";
        hasBeenCreated = VYXTemplatesBase.TryCreate(Key, Transform, out _);
    }

    protected override void OnToData(Dictionary<string, object?> data) => data.Add(TemplateKey, Key);
}
