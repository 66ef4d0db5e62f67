using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The frame at the right edge, for news that the player has asked for.</summary>
public sealed class NewsLayoutRight : UILoadable, IContainerLayout
{
    public const string ID = "news_layout_ingame";

    public string GetContainerGUID() => "d2cecfb5-d94c-4d56-bec3-361b0e149ba7";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ID;
    }
}
