using System.Numerics;
using Engine.UI;

namespace Vyx2.Quests;

/// <summary>What points at a control: a hand on it, the host's words beside it, and shields with a hole there.</summary>
internal sealed class StepSign(string conversationId)
{
    private const string UsualHelper = "Hint_Press";

    private ConversationPopup? words;

    /// <summary>Whether the player could press the control now.</summary>
    public bool IsInSight(TourStep step)
    {
        if (FindControl(step) is not { SceneObject.ActiveInHierarchy: true } control)
            return false;

        var middle = ScreenPoint.FromWorld(control.LocalToWorldPoint(new Vector3(control.Area.Center, 0f)), Managers.UIManager.Camera);
        var top = App.Events.RayCastAll(middle).FindAll(hit => hit.IsUI && !BelongsToTour(hit.Object)).FirstOrDefault().Object;
        return top is null || (!IsRoom(control) && top.Transform.IsChildOf(control));
    }

    public async Task Show(TourStep step, CancellationToken token)
    {
        await ShieldManager.Instance.Open();
        ShieldManager.Instance.ResetShields();
        ShieldManager.Instance.PunchHole(PlaceOf(step));
        IntroQuestUiDb.RemoveUiHelpers();
        await (step.Place.Length > 0 ? IntroQuestUiDb.AddUi(UsualHelper, step.Place) : IntroQuestUiDb.AddUi(step.At));
        token.ThrowIfCancellationRequested();
        if (FindControl(step) is { } control)
            Say((int)step.Quest, control);
    }

    public void Remove()
    {
        IntroQuestUiDb.RemoveUiHelpers();
        ShieldManager.Instance.Dispose();
        words?.Close(dispatchEvents: false);
        words = null;
    }

    private static RectTransform? FindControl(TourStep step) =>
        ShieldManager.Instance.GetContainerTransform(PlaceOf(step)) as RectTransform;

    private static string PlaceOf(TourStep step) => step.Place.Length > 0 ? step.Place : IntroQuestUiDb.PlaceOf(step.At);

    /// <summary>A whole layer stands for what can be seen between its screens.</summary>
    private static bool IsRoom(RectTransform control) => control.Get<Canvas>() is not null || control.Parent?.Get<Canvas>() is not null;

    private void Say(int page, RectTransform control)
    {
        words?.Close(dispatchEvents: false);
        words = ConversationPopup.ShowConversation(conversationId);
        words.OnLoaded += TurnToPage;

        void TurnToPage(ConversationPopup popup)
        {
            popup.OnLoaded -= TurnToPage;
            popup.ShowPageById(page);
            if (control.IsAlive())
                BubblePlace.Beside(control, popup.RootUi!);
        }
    }

    private bool BelongsToTour(SceneObject part) =>
        part.GetInParents<ShieldController>(includeInactive: true) is not null || (words?.TopLevel is { } bubble && part.Transform.IsChildOf(bubble));
}
