using System.Numerics;

namespace Zephra.UI;

/// <summary>A message in front of everything else that can disappear by itself.</summary>
public sealed class GenericNotificationPopup : UILoadable
{
    public const string ParameterMessage = "message";
    public const string ParametersFormatItems = "format_items";

    private const string ParameterTimeToExist = "time_to_exist";
    private const string Message = "814d5693-4d87-44bd-9373-210f29515af5";

    private const float FootMargin = 16f;

    private bool closesOnPress;
    private bool isAtFoot;

    /// <summary>Opens the message; returns null if the framework is not ready yet.</summary>
    /// <param name="message">The translation key of the text.</param>
    /// <param name="formatItems">The values for the placeholders "{0}" and so on in the text.</param>
    /// <param name="timeToExist">In seconds; a long text stays longer. 0 leaves the message until it is closed.</param>
    /// <param name="closeOnClickOutside">Whether the next click closes the message. Beside it, that click also does what it always does.</param>
    public static GenericNotificationPopup? Open(string message, object?[]? formatItems, float timeToExist, bool closeOnClickOutside)
    {
        if (!Managers.Initialized)
            return null;

        var parameters = new Dictionary<string, object?> { [ParameterMessage] = message, [ParameterTimeToExist] = timeToExist };
        if (formatItems is not null)
            parameters[ParametersFormatItems] = formatItems;
        var popup = Managers.UIManager.Open<GenericNotificationPopup>(nameof(UIConfig.FixedLayers.Critical), dontDestroy: true, parameters);
        popup.closesOnPress = closeOnClickOutside;
        return popup;
    }

    /// <summary>Shows the message at the lower edge of the window, because it speaks of what stands at the upper one.</summary>
    public void MoveToFoot() => isAtFoot = true;

    /// <summary>Shows the message below the friends' faces, because the player may want to click the next one.</summary>
    public void MoveBelowFriends() => Loaded += static message => message.RectTransform.AnchoredPosition -= new Vector2(0f, message.RectTransform.Height);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "generic_notification_popup";
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (closesOnPress && App.Input.WasButtonPressed(0))
            Close();
        else if (isAtFoot && IsLoaded() && RectTransform.AnchorMin.Y > 0f)
            PlaceAtFoot();
    }

    protected override void SetupComponents()
    {
        var message = Parameters?.GetValueOrDefault(ParameterMessage) as string;
        var formatItems = Parameters?.GetValueOrDefault(ParametersFormatItems, Array.Empty<object?>()) as object?[];
        GetComponentById<TextUI>(Message)?.SetLocalizeKey(message, formatItems);
        if (Parameters?.GetValueOrDefault(ParameterTimeToExist) is float and > 0f and var seconds)
            CloseAfter(ReadingTime.Of(message, formatItems, seconds)).Detach("A message did not close by itself");
    }

    /// <summary>The layout places the message at the upper edge, and again whenever the window gets another shape.</summary>
    private void PlaceAtFoot()
    {
        var rect = RectTransform;
        var height = rect.Height;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { Y = 0f }, rect.AnchorMax with { Y = 0f });
        rect.OffsetMin = rect.OffsetMin with { Y = FootMargin };
        rect.OffsetMax = rect.OffsetMax with { Y = FootMargin + height };
    }

    private async Task CloseAfter(float seconds)
    {
        await App.Loop.Seconds(seconds, Lifetime);
        Close();
    }
}
