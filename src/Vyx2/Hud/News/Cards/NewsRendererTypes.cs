namespace Vyx2.Hud;

/// <summary>The types of news items for which there is a card.</summary>
public static class NewsRendererTypes
{
    public const string BANNER = "banner";
    public const string NEWS = "news";
}
