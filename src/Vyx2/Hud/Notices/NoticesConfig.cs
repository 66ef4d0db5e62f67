namespace Vyx2.Hud;

/// <summary>When each kind of notice may come. The first of those that wait comes first.</summary>
public sealed class NoticesConfig : ConfigAsset
{
    public static NoticesConfig Instance => App.Resources.Load<NoticesConfig>("config/Notices");

    public List<NoticeRule> Kinds { get; set; } = [];
}
