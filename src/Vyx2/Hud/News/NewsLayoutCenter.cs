using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Surrounds the news in the middle of the screen, where they appear by themselves.</summary>
public sealed class NewsLayoutCenter : UILoadable, IContainerLayout
{
    public const string ID = "news_layout_login";

    public string GetContainerGUID() => "44b9c3c0-e077-458a-bc69-54bd2357c313";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ID;
    }
}
