using Zephra.UI;

namespace Vyx2.Hud;

[Authored]
public sealed class NoticeRule
{
    public NoticeKind Kind { get; set; }

    /// <summary>Whether it may come over a screen, though not while the player writes.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>Whether the player gets some time to himself before it.</summary>
    public bool NeedsPause { get; set; }

    /// <summary>Whether it leaves by itself, and makes way when the player opens a screen.</summary>
    public bool IsFleeting { get; set; }
}
