namespace Zephra.UI;

/// <summary>A screen, or a part of one, that a layout file of its own describes.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public class UILoadable : UIBase
{
    public const string TypeName = "loadable";

    /// <summary>The asset key of the layout file.</summary>
    public string ResourceId { get; set; } = "";

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
    }
}
