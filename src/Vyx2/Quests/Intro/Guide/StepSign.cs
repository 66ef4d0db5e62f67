using System.Numerics;
using Engine.UI;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Shows the player where to click: a hand on the control, the host's words beside it, and shields that leave only the control open.
/// </summary>
internal sealed class StepSign(string conversationId)
{
    private const string UsualHelper = "Hint_Press";

    private ConversationPopup? words;
    private bool isPointing;

    private static RectTransform Room => Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Back))!;

    public string ConversationId => conversationId;

    /// <summary>Whether a step is being shown whose words are not there yet.</summary>
    public bool IsAppearing => isPointing || words is { IsLoading: true };

    /// <summary>Whether a <see cref="TourScreen"/> is open, even if something else covers it.</summary>
    public static bool IsOpen(string screen) => Find(IntroQuestUiDb.PlaceOfScreen(screen)) is { SceneObject.ActiveInHierarchy: true };

    /// <summary>Whether the control is on the screen, even if something else covers it.</summary>
    public static bool IsThere(TourStep step) => FindControl(step) is { SceneObject.ActiveInHierarchy: true };

    /// <summary>Whether the player could click the control now.</summary>
    public bool IsInSight(TourStep step)
    {
        if (!IsOpen(step.In) || FindControl(step) is not { SceneObject.ActiveInHierarchy: true } control
            || control.GetInParents<UILoadable>() is { AssetState: LoadableState.Loading })
        {
            return false;
        }

        var top = TopAt(IsInWorld(control) ? Room : control, BelongsToTour);
        return top is null || (!IsRoom(control) && top.Transform.IsChildOf(control) && top.GetInParents<Control>() is not { IsInteractable: false });
    }

    public async Task Show(TourStep step, CancellationToken token)
    {
        isPointing = true;
        try
        {
            await PointAt(step, token);
        }
        finally
        {
            isPointing = false;
        }
    }

    public void Remove()
    {
        IntroQuestUiDb.RemoveUiHelpers();
        ShieldManager.Instance.Dispose();
        words?.Close(dispatchEvents: false);
        words = null;
    }

    private async Task PointAt(TourStep step, CancellationToken token)
    {
        await ShieldManager.Instance.Open();

        // The player may have closed the control's screen while the shields were loading.
        if (FindControl(step) is null)
            return;

        ShieldManager.Instance.ResetShields();
        ShieldManager.Instance.PunchHole(step.IsFree || (FindControl(step) is { } shown && IsInWorld(shown)) ? nameof(UIConfig.FixedLayers.Back) : PlaceOf(step));

        // Buttons that close a screen stay open, so that the player can leave a screen that he has opened by himself.
        foreach (var wayOut in App.Events.FindWaysOut())
            ShieldManager.Instance.PunchHole(wayOut.Transform as RectTransform);
        IntroQuestUiDb.RemoveUiHelpers();
        if (step.Place.Length == 0)
            await IntroQuestUiDb.AddUi(step.At);
        else if (FindControl(step) is { } control && !IsRoom(control))
            await IntroQuestUiDb.AddUi(UsualHelper, step.Place);
        token.ThrowIfCancellationRequested();
        if ((ShieldManager.Instance.GetContainerTransform(IntroQuestUiDb.AlignmentOf(step.At)) as RectTransform ?? FindControl(step)) is { } place)
            Say((int)step.Quest, IsInWorld(place) ? Room : place);
    }

    private static RectTransform? FindControl(TourStep step) => Find(PlaceOf(step));

    private static RectTransform? Find(string place) => ShieldManager.Instance.GetContainerTransform(place) as RectTransform;

    private static string PlaceOf(TourStep step) => step.Place.Length > 0 ? step.Place : IntroQuestUiDb.PlaceOf(step.At);

    /// <summary>Whether the control is a whole UI layer. Such a layer stands for the room that is visible behind the screens.</summary>
    private static bool IsRoom(RectTransform control) => control.Get<Canvas>() is not null || control.Parent?.Get<Canvas>() is not null;

    /// <summary>Whether the control belongs to an object in an editor and moves with it.</summary>
    private static bool IsInWorld(RectTransform control) => control.GetInParents<Canvas>()?.RootCanvas.Mode == CanvasMode.World;

    /// <summary>The object that a click on the centre of the control would hit.</summary>
    private static SceneObject? TopAt(RectTransform control, Predicate<SceneObject> isTransparent)
    {
        var middle = ScreenPoint.FromWorld(control.LocalToWorldPoint(new Vector3(control.Area.Center, 0f)), Managers.UIManager.Camera);
        return App.Events.RayCastAll(middle).FindAll(hit => hit.IsUI && !isTransparent(hit.Object)).FirstOrDefault().Object;
    }

    private void Say(int page, RectTransform control)
    {
        words?.Close(dispatchEvents: false);
        words = ConversationPopup.ShowConversation(conversationId);
        words.OnLoaded += TurnToPage;

        void TurnToPage(ConversationPopup popup)
        {
            popup.OnLoaded -= TurnToPage;
            popup.ShowPageById(page);
            popup.TopLevel?.SceneObject.AddComponent<WheelPasses>();
            if (control.IsAlive())
                BubblePlace.Beside(control, popup.RootUi!);
        }
    }

    private bool BelongsToTour(SceneObject part) =>
        part.GetInParents<ShieldController>(includeInactive: true) is not null || part.GetInParents<QuestAbandonConfirmPopup>() is not null
        || IsInWords(part);

    private bool IsInWords(SceneObject part) => words?.TopLevel is { } bubble && part.Transform.IsChildOf(bubble);
}
