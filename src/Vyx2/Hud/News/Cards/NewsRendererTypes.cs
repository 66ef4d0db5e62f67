namespace Vyx2.Hud;

/// <summary>The kinds of news that have a card.</summary>
public static class NewsRendererTypes
{
    public const string BANNER = "banner";
    public const string NEWS = "news";
}
