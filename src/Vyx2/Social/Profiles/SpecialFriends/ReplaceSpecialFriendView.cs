using Engine.UI;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Asks the player to give up a special friendship, because all places for that kind are taken.</summary>
public abstract class ReplaceSpecialFriendView : View
{
    private static readonly StaticState<Dictionary<string, ReplaceSpecialFriendView>> OpenByLabel = new(() => []);

    private Task replacing = Task.CompletedTask;
    private bool isPlaceFree;

    public Button ConfirmButton { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public TemplateLocalize BodyText { get; set; } = null!;

    protected abstract string Label { get; }

    protected virtual bool HasChoice => true;

    /// <summary>
    /// Waits until the view closes. Returns true if a place is free now. Cancelling the token closes the view. A choice that the player has
    /// confirmed is carried out in any case.
    /// </summary>
    public async Task<bool> ResponseAsync(CancellationToken ct)
    {
        await App.Loop.Until(() => replacing.IsCompleted && (!this.IsAlive() || ct.IsCancellationRequested));
        Close();
        return isPlaceFree;
    }

    protected abstract Task GiveUpChoice(CancellationToken token);

    /// <summary>Loads the content, and closes an older view for the same kind of friendship.</summary>
    protected void Begin(Func<CancellationToken, Task> setup)
    {
        OpenByLabel.Value.GetValueOrDefault(Label).OrNull()?.Close();
        OpenByLabel.Value[Label] = this;
        Load(setup, Lifetime).Detach("The special friends to choose from could not be shown");
    }

    protected override void OnCreated()
    {
        CloseButton.Setup(Close);
        ConfirmButton.Setup(() => (replacing = Replace(DataModels.Get<UserSession>().CancellationToken)).Detach("A special friend could not be given up"));
        ConfirmButton.IsInteractable = false;
        this.Listen<LogoutEvent>(OnLogout);
    }

    private async Task Load(Func<CancellationToken, Task> setup, CancellationToken token)
    {
        try
        {
            await setup(token);
            ConfirmButton.IsInteractable = true;
        }
        catch (ServiceException)
        {
            Close();
            ProfileMessages.ShowError();
        }
    }

    private async Task Replace(CancellationToken session)
    {
        if (!HasChoice)
            return;

        ConfirmButton.IsInteractable = false;
        try
        {
            await GiveUpChoice(session);
            isPlaceFree = await FriendLabelInfo.HasSlots(Label, session);
        }
        catch (ServiceException)
        {
            // The player is told below, because no place has become free.
        }
        finally
        {
            if (isPlaceFree)
            {
                Close();
            }
            else if (!session.IsCancellationRequested)
            {
                ConfirmButton.OrNull()?.IsInteractable = true;
                ProfileMessages.ShowError();
            }
        }
    }

    private void OnLogout(LogoutEvent logout)
    {
        if (logout.Type == LogoutEventType.LOGOUT)
            Close();
    }
}
