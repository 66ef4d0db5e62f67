using Zephra.UI;

namespace Zephra.Social;

/// <summary>The place of a chat's lines in a layout.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ChatFeedUI : UIBase
{
    public const string TypeName = "chat-feed";

    public override string GetTypeName() => TypeName;

    /// <summary>Takes all lines away.</summary>
    public void Clear()
    {
        foreach (var line in Transform.Children.ToArray())
            line.SceneObject.Destroy();
    }

    public override void Generate()
    {
    }
}
