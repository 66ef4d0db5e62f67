using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a registering player one question, and publishes his answer as a <see cref="RegistrationEvent"/>.</summary>
public abstract class RegistrationPanel : UILoadable
{
    protected static RegistrationState State => RegistrationState.Instance;

    /// <summary>Opens the panel, or returns it if it is open already.</summary>
    protected static T Open<T>(string loadableId, string resourceName) where T : RegistrationPanel
    {
        var screens = Managers.UIManager;
        return screens.GetFirstInstanceOf<T>(loadableId) ??
            screens.OpenByResourceId<T>(loadableId, resourceName, nameof(UIConfig.FixedLayers.Front), dontDestroy: true);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        this.CloseAtLogout();
    }

    protected void Answer(RegistrationEvent answer)
    {
        Close();
        EventBus.Instance.Publish(answer);
    }

    /// <summary>Closes the panel and tells everyone who waits for the registration that it was cancelled.</summary>
    protected void GiveUp() => Answer(new RegistrationEvent(RegistrationEventType.REGISTRATION_CANCELLED));

    protected void List(string listId, IEnumerable<object> choices) =>
        GetComponentById<ItemListUI>(listId)?.GetItemList()?.SetItemModels(choices, rebuild: true).Detach("The choices could not be shown");
}
