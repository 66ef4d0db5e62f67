namespace Vyx2.Hud;

/// <summary>The rules for each kind of notice. If several notices wait, the kind that comes first in this list appears first.</summary>
public sealed class NoticesConfig : ConfigAsset
{
    public static NoticesConfig Instance => App.Resources.Load<NoticesConfig>("config/Notices");

    public List<NoticeRule> Kinds { get; set; } = [];
}
