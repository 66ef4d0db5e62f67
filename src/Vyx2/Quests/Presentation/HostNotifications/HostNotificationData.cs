using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Something that the host announces on a banner.</summary>
public sealed class HostNotificationData
{
    /// <summary>Whether he answers what the player does, or has something to tell by himself.</summary>
    public NoticeKind Kind { get; set; } = NoticeKind.Answer;

    /// <summary>Asked when its turn comes.</summary>
    public Func<bool> IsWanted { get; set; } = static () => true;

    /// <summary>The key of the message.</summary>
    public string? Locale { get; set; }

    /// <summary>The key of the host's picture.</summary>
    public string? HostImage { get; set; }

    public object?[]? FormatItems { get; set; }

    /// <summary>Seconds between sliding in and sliding out. A remark adds half of them, so that both can be read.</summary>
    public float TimeToExist { get; set; } = 2f;

    public bool CloseOnClickOutside { get; set; }

    public string UiResourceId { get; set; } = HostNotificationView.ResourceID;

    /// <summary>Whether the message is crossed out like a task that is done.</summary>
    public bool StrikeThrough { get; set; }

    /// <summary>The key of what he adds once the message is crossed out.</summary>
    public string? Remark { get; set; }

    public HostNotificationDispatchType DispatchType { get; set; }

    public object? DispatchObject { get; set; }
}
