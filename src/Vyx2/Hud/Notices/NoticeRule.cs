using Zephra.UI;

namespace Vyx2.Hud;

[Authored]
public sealed class NoticeRule
{
    public NoticeKind Kind { get; set; }

    /// <summary>Whether the notice may also appear above an open screen. Even then it waits while the player writes.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>
    /// Whether the notice has time until the player has played for a while since the previous one, and then does nothing. A short rest may belong to
    /// something that he has begun.
    /// </summary>
    public bool IsPatient { get; set; }

    /// <summary>Whether the notice closes by itself, and also as soon as the player opens a screen.</summary>
    public bool IsFleeting { get; set; }
}
