using Engine.Skeletons;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Sits on a prop of the season and lets it play its part, until the quest goes on.</summary>
public sealed class SeasonalEventItemHandler : Component
{
    private readonly List<Binder> binders = [];

    /// <summary>A part may be given out anew while it lasts, and each time it is watched anew.</summary>
    private readonly HashSet<ISeasonalEventModel> announced = [];
    private ISeasonalEventModel? shown;

    /// <summary>Empty for the first one that the prop has.</summary>
    [Authored]
    private SkeletonAnimator? SkeletalAnimation { get; set; }

    [Authored]
    private SceneObject? Exclamation { get; set; }

    [Authored]
    private float HostNotificationDuration { get; set; } = 5f;

    /// <param name="model">The part to play.</param>
    /// <param name="quest">Whose phase the part belongs to.</param>
    public void SetModel(ISeasonalEventModel model, IQuest quest)
    {
        shown = model;
        SetAnimation(model.ItemAnimation);
        this.GetOrAdd<ConversationHandler>().SetModel(model.ConversationModel, quest, model.QuestAction, model.Triggers);
        Exclamation?.SetActive(model.Exclamation);

        var binder = new Binder(quest);
        binders.Add(binder);
        binder.Bind(nameof(IQuest.Phase)).To(() => OnQuestStateChanged(binder, model, quest));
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
        if (announced.Add(model))
            ShowNotification(model, quest);

        // The prop may have got its next part already.
        if (shown == model)
            Exclamation?.SetActive(false);
    }

    /// <summary>When its turn comes, the player may have done already what the host asks of him.</summary>
    private void ShowNotification(ISeasonalEventModel model, IQuest quest)
    {
        if (string.IsNullOrEmpty(model.HostLocale))
            return;

        var phase = quest.Phase;
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            Kind = NoticeKind.Banner, IsWanted = () => quest.Phase == phase, Locale = model.HostLocale, HostImage = model.HostImage, TimeToExist = HostNotificationDuration,
        });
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
