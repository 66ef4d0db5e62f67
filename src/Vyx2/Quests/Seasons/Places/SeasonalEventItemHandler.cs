using Engine.Skeletons;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Makes a prop play its part in the season's story until the quest enters the next phase.</summary>
public sealed class SeasonalEventItemHandler : Component
{
    private const float UsualDuration = 5f;

    private readonly List<Binder> binders = [];

    /// <summary>
    /// Records whose end was already announced. A record can be assigned several times in the same phase, but must be announced only once.
    /// </summary>
    private readonly HashSet<ISeasonalEventModel> announced = [];
    private ISeasonalEventModel? shown;
    private bool goesOn;

    /// <summary>The skeleton to animate. If it is not set, the first one of the prop is used.</summary>
    [Authored]
    private SkeletonAnimator? SkeletalAnimation { get; set; }

    [Authored]
    private SceneObject? Exclamation { get; set; }

    [Authored]
    private float HostNotificationDuration { get; set; } = UsualDuration;

    /// <summary>Lets the host announce a record. The message is dropped if the quest has moved on before it could be shown.</summary>
    public static void Announce(ISeasonalEventModel model, IQuest quest, float seconds = UsualDuration)
    {
        if (string.IsNullOrEmpty(model.HostLocale))
            return;

        var phase = quest.Phase;
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            Kind = NoticeKind.Banner, IsWanted = () => quest.Phase == phase, Locale = model.HostLocale, HostImage = model.HostImage, TimeToExist = seconds,
        });
    }

    /// <param name="model">The record that the prop shows from now on.</param>
    /// <param name="quest">The quest to which the record belongs.</param>
    public void SetModel(ISeasonalEventModel model, IQuest quest)
    {
        shown = model;
        SetAnimation(model.ItemAnimation);
        this.GetOrAdd<ConversationHandler>().SetModel(model, quest);
        Exclamation?.SetActive(model.Exclamation && !model.IsTooLate);

        var binder = new Binder(quest);
        binders.Add(binder);
        binder.Bind(nameof(IQuest.Phase)).To(() => OnQuestStateChanged(binder, model, quest));
    }

    /// <summary>Starts the next conversation if the last one was meant to continue with it.</summary>
    public void GoOn()
    {
        if (goesOn)
            this.Get<ConversationHandler>()!.ShowConversation();
        goesOn = false;
    }

    protected override void OnRemoved()
    {
        binders.ForEach(binder => binder.Dispose());
        binders.Clear();
    }

    private void OnQuestStateChanged(Binder binder, ISeasonalEventModel model, IQuest quest)
    {
        if (quest.Phase == model.Phase || !binders.Remove(binder))
            return;

        binder.Dispose();
        goesOn |= model.GoesOn && this.Get<ConversationHandler>()!.LastTalk == model.ConversationModel;

        // Who has done a task before it was given needs no words about how to do it.
        var isDoneAhead = model.Phase == QuestPhase.Inactive && quest is { Phase: QuestPhase.FullyProgressed, Target: > 0 };
        if (announced.Add(model) && !isDoneAhead)
            Announce(model, quest, HostNotificationDuration);

        // The prop may already show the next record.
        if (shown == model)
            Exclamation?.SetActive(false);
    }

    private void SetAnimation(string? animation)
    {
        if (string.IsNullOrEmpty(animation))
            return;

        SkeletalAnimation ??= SceneObject.GetInChildren<SkeletonAnimator>();
        if (SkeletalAnimation is { } character && character.AnimationName != animation)
            character.PlayFromStart(animation, Lifetime).Detach("A prop of the season does not move as it should");
    }
}
