using Zephra.UI;

namespace Zephra.Social;

/// <summary>One of the messenger's panels.</summary>
public abstract class MessengerPanel
{
    private readonly ContainerUI container;
    private CancellationTokenSource work = new();

    protected MessengerPanel(Messenger messenger, string containerId)
    {
        Messenger = messenger;
        container = Messenger.Part<ContainerUI>(containerId);
        container.Visible = false;
    }

    public bool IsOpen { get; private set; }

    protected Messenger Messenger { get; }

    /// <summary>Cancelled when the panel closes or shows something else, so that late answers are ignored.</summary>
    protected CancellationToken Token => work.Token;

    public void Open(bool withTransition)
    {
        if (IsOpen)
            return;

        IsOpen = container.Visible = true;
        BeginAnew();
        OnOpen(withTransition);
    }

    public void Close(bool withTransition)
    {
        if (!IsOpen)
            return;

        Destroy();
        container.Visible = false;
        OnClose(withTransition);
    }

    /// <summary>Cancels the panel's work without changing what is on the screen.</summary>
    public void Destroy()
    {
        IsOpen = false;
        work.Cancel();
        OnDestroy();
    }

    /// <summary>Reloads the panel's content from the server.</summary>
    public virtual void Reload()
    {
    }

    protected static void CloseMessenger() => EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.CLOSE_MESSENGER));

    protected void BeginAnew()
    {
        work.Cancel();
        work = new CancellationTokenSource();
    }

    protected virtual void OnOpen(bool withTransition)
    {
    }

    protected virtual void OnClose(bool withTransition)
    {
    }

    protected virtual void OnDestroy()
    {
    }
}
