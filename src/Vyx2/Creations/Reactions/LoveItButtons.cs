using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Account;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Two buttons in the same place: one gives the player's heart to a creation, the other takes it back.</summary>
internal sealed class LoveItButtons : IDisposable
{
    private const string Source = "profilegeneratedcontent";
    private const int Vibrato = 5;
    private const float Duration = 0.3f;
    private const float Punch = 0.3f;

    private readonly Button love;
    private readonly Button unlove;
    private Tween? beat;
    private PGCDownloadingInfoBase? creation;
    private bool hasChosen;

    public LoveItButtons(Button love, Button unlove)
    {
        (this.love, this.unlove) = (love.Setup(Love), unlove.Setup(Unlove, activeState: false));
        unlove.Colors = unlove.Colors with { Disabled = Color.White };
    }

    public event Action? Loved;

    /// <summary>Raised with the creation's id when the heart has been taken back, or was not stored. Another creation may be shown by then.</summary>
    public event Action<string>? Unloved;

    public static bool AreOffered(string? ugcId, string? owner) => !string.IsNullOrEmpty(ugcId) && owner != Current.Profile?.Id;

    /// <summary>Asks until the server answers.</summary>
    /// <exception cref="ServiceException">The server refuses, for example because the creation is gone.</exception>
    public static async Task<List<Reaction>> GetReactions(string? ugcId, CancellationToken token) =>
        await Retry.UntilAnswered(new GetReactionsRequest(Source, ugcId ?? ""), token) ?? throw new ServiceException($"The reactions to {ugcId} did not come.");

    /// <summary>Turns to another creation, of which these reactions are known.</summary>
    public void Begin(PGCDownloadingInfoBase shown, List<Reaction> known)
    {
        (creation, hasChosen) = (shown, false);
        Learn(known);
    }

    /// <summary>Shows the button that follows from the newest reactions, unless the player has clicked since <see cref="Begin"/>.</summary>
    public void Learn(List<Reaction> newest)
    {
        if (!hasChosen)
            Show(newest.Exists(reaction => reaction.Reacted));
    }

    public void Hide()
    {
        love.SceneObject.SetActive(false);
        unlove.SceneObject.SetActive(false);
    }

    public void Dispose()
    {
        love.TearDown(Love);
        unlove.TearDown(Unlove);
        beat?.Kill();
    }

    private void Show(bool hasReacted)
    {
        love.SceneObject.SetActive(!hasReacted);
        unlove.SceneObject.SetActive(hasReacted);
    }

    private void Love()
    {
        hasChosen = true;
        Show(hasReacted: true);
        if (creation is not { Id: { Length: > 0 } id })
            return;

        ReactionReceipt.Await(LoveItEvent.ReactionType, id, () => ShowUnloved(id));
        EventBus.Instance.Publish(new LoveItEvent(creation.Type, id));
        Loved?.Invoke();
        beat?.Complete(callbacks: false);
        unlove.IsInteractable = false;
        beat = unlove.Transform.PunchScale(new Vector3(Punch), Duration, Vibrato).OnComplete(() => unlove.IsInteractable = true);
    }

    private void Unlove()
    {
        hasChosen = true;
        Show(hasReacted: false);
        if (creation is { Id: { Length: > 0 } id })
            TakeBack(id).Detach("A heart was not taken back");
    }

    private void ShowUnloved(string ugcId)
    {
        Unloved?.Invoke(ugcId);
        if (creation?.Id == ugcId && love.IsAlive())
            Show(hasReacted: false);
    }

    /// <summary>Takes the heart back. If the server refuses, the heart is shown again.</summary>
    private async Task TakeBack(string ugcId)
    {
        var isTakenBack = false;
        try
        {
            isTakenBack = await new DeleteReactionRequest(Source, ugcId).TrySend(CancellationToken.None);
        }
        finally
        {
            if (isTakenBack)
                Unloved?.Invoke(ugcId);
            else if (creation?.Id == ugcId && love.IsAlive())
                Show(hasReacted: true);
        }
    }
}
