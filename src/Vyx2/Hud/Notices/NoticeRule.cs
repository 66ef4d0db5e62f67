using Zephra.UI;

namespace Vyx2.Hud;

[Authored]
public sealed class NoticeRule
{
    public NoticeKind Kind { get; set; }

    /// <summary>Whether the notice may also appear above an open screen. Even then it waits while the player writes.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>Whether some time has to pass after the previous notice.</summary>
    public bool NeedsPause { get; set; }

    /// <summary>Whether the notice has time until the player does nothing for a while. A short rest may belong to something that he has begun.</summary>
    public bool IsPatient { get; set; }

    /// <summary>Whether the notice closes by itself, and also as soon as the player opens a screen.</summary>
    public bool IsFleeting { get; set; }
}
