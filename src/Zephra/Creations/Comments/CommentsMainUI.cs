using Zephra.UI;

namespace Zephra.Creations;

/// <summary>The place of a creation's comments in a layout.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class CommentsMainUI : UIBase
{
    public const string TypeName = "comments";

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
    }
}
