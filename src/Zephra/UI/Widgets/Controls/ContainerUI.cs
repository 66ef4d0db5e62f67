namespace Zephra.UI;

/// <summary>Groups other elements and shows nothing itself.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ContainerUI : UIBase
{
    public const string TypeName = "container";

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
    }
}
