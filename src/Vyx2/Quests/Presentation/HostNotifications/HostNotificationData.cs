using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>A message that the host shows on a banner.</summary>
public sealed class HostNotificationData
{
    /// <summary>Whether the message answers an action of the player or comes unasked. This decides how soon it is shown.</summary>
    public NoticeKind Kind { get; set; } = NoticeKind.Answer;

    /// <summary>Whether the message is still needed. It is not shown without that, and leaves as soon as it is not.</summary>
    public Func<bool> IsWanted { get; set; } = static () => true;

    /// <summary>Localisation key of the message.</summary>
    public string? Locale { get; set; }

    /// <summary>Asset key of the host's picture.</summary>
    public string? HostImage { get; set; }

    public object?[]? FormatItems { get; set; }

    /// <summary>Seconds for which the banner is shown; a long text stays longer. If there is a remark, the message has half that time and the remark all of it.</summary>
    public float TimeToExist { get; set; } = 2f;

    public bool CloseOnClickOutside { get; set; }

    public string UiResourceId { get; set; } = HostNotificationView.ResourceID;

    /// <summary>Whether the message is crossed out, like a finished task.</summary>
    public bool StrikeThrough { get; set; }

    /// <summary>Localisation key of a second text, which replaces the message after half the time.</summary>
    public string? Remark { get; set; }

    public HostNotificationDispatchType DispatchType { get; set; }

    public object? DispatchObject { get; set; }
}
