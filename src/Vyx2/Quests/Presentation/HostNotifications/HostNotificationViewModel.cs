/*
 * Carries the values of one host notification to its view and turns a click into an event.
 * WithContext copies the data over property by property and returns the same instance, so that it
 * can be chained to the creation. A click runs DispatchClickCommand, which publishes a
 * HostNotificationClickedEvent with the current dispatch values and then closes the notification.
 */
using Zephra.UI;

namespace Vyx2.Quests;

public sealed class HostNotificationViewModel : ViewModel
{
    /// <summary>
    /// The condition reads DispatchType whenever it is evaluated, so the command can be created
    /// before WithContext assigns the type.
    /// </summary>
    public HostNotificationViewModel() => DispatchClickCommand = new RelayCommand(DispatchClick, () => DispatchType != HostNotificationDispatchType.None);

    public string? Locale { get; set => SetField(ref field, value); }

    public string? HostImage { get; set => SetField(ref field, value); }

    public object?[]? FormatItems { get; set => SetField(ref field, value); }

    public float TimeToExist { get; set => SetField(ref field, value); }

    public bool CloseOnClickOutside { get; set => SetField(ref field, value); }

    public string? UiResourceId { get; set => SetField(ref field, value); }

    public bool StrikeThrough { get; set => SetField(ref field, value); }

    /// <summary>
    /// Stored without SetField, unlike the other values, and assigned only in WithContext.
    /// </summary>
    public string? Remark { get; private set; }

    public HostNotificationDispatchType DispatchType { get; set => SetField(ref field, value); }

    public object? DispatchObject { get; set => SetField(ref field, value); }

    public RelayCommand DispatchClickCommand { get; }

    public HostNotificationViewModel WithContext(HostNotificationData data)
    {
        Locale = data.Locale;
        HostImage = data.HostImage;
        FormatItems = data.FormatItems;
        TimeToExist = data.TimeToExist;
        CloseOnClickOutside = data.CloseOnClickOutside;
        UiResourceId = data.UiResourceId;
        StrikeThrough = data.StrikeThrough;
        Remark = data.Remark;
        DispatchType = data.DispatchType;
        DispatchObject = data.DispatchObject;
        return this;
    }

    private void DispatchClick()
    {
        EventBus.Instance.Publish(new HostNotificationClickedEvent(DispatchType, DispatchObject));
        Close();
    }
}
