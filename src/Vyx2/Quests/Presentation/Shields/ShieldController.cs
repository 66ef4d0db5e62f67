using Engine.UI;
using Vyx2.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Blocks all clicks except in its holes. A blocked click asks whether the player wants to leave the tour, once the host has said what to do; the
/// next one closes that question.
/// </summary>
public sealed class ShieldController : SimpleView
{
    /// <summary>Size of the margin around a hole for a whole screen, because ribbons and buttons stick out of its panel.</summary>
    private const float Overhang = 60f;

    /// <summary>Nobody expects the question, so the second half of a double click must not answer it.</summary>
    private const double Surprise = 0.4;

    private readonly HashSet<RectTransform> targets = [];
    private readonly Dictionary<RectTransform, CutOut> holes = [];
    private QuestAbandonConfirmPopup? confirm;

    /// <summary>Contains the holes and, below them, the darkened area.</summary>
    public RectTransform Panel { get; set; } = null!;

    /// <summary>The darkened area that receives blocked clicks.</summary>
    public MouseDownUIListener Screen { get; set; } = null!;

    public SceneObject ShieldPunchTemplate { get; set; } = null!;

    /// <summary>Adds holes for these elements, unless they already have one.</summary>
    public void PunchHoles(IEnumerable<RectTransform> elements)
    {
        Transform.SiblingIndex = int.MaxValue;
        targets.UnionWith(elements);
        foreach (var target in targets.Where(target => target.IsAlive()))
            Punch(target, ShopsIn(target).DefaultIfEmpty(target));
    }

    public void ClearHoles()
    {
        confirm.OrNull()?.Close();
        foreach (var filter in Screen.SceneObject.GetAll<CutOutFilter>())
            filter.DestroyNow();
        foreach (var hole in holes.Values)
            hole.OrNull()?.SceneObject.Destroy();
        holes.Clear();
        targets.Clear();
    }

    protected override void OnCreated() => Screen.OnMouseDownEvent += AskWhetherToLeave;

    /// <summary>A container may get another shop at any time.</summary>
    protected override void OnFrame()
    {
        foreach (var target in targets.Where(target => target.IsAlive()))
            Punch(target, ShopsIn(target));
    }

    protected override void OnRemoved()
    {
        Screen.OnMouseDownEvent -= AskWhetherToLeave;
        confirm?.Confirmed -= Leave;
        base.OnRemoved();
    }

    /// <summary>The shops in a container. One that is folded in leaves its container, and its hole has to go with it.</summary>
    private static IEnumerable<RectTransform> ShopsIn(RectTransform container) =>
        container.Children.Select(child => child.Get<ShopController>()?.RectTransform).OfType<RectTransform>();

    private void Punch(RectTransform target, IEnumerable<RectTransform> parts)
    {
        foreach (var part in parts.Where(part => !holes.ContainsKey(part)))
            holes.Add(part, Punch(target, part));
    }

    private CutOut Punch(RectTransform target, RectTransform part)
    {
        var hole = ShieldPunchTemplate.Instantiate(Panel).Get<CutOut>()!;
        hole.Transform.SiblingIndex = 0;
        hole.Target = part;
        if (target.Parent?.Get<Canvas>() is not null)
            hole.Radius = 0f;
        else if (target.Get<UILoadable>() is not null)
            hole.Margin = Overhang;
        Screen.SceneObject.AddComponent<CutOutFilter>().Target = hole;
        return hole;
    }

    private void AskWhetherToLeave()
    {
        IntroQuestUiDb.RestartHelperUi();
        if (TourGuide.IsAboutToSpeak)
            return;

        if (confirm.IsAlive())
        {
            confirm.Close();
            return;
        }

        App.Events.IgnorePresses(Surprise);
        confirm = QuestAbandonConfirmPopup.Open();
        confirm.Confirmed += Leave;
    }

    private void Leave()
    {
        ShieldManager.Instance.LowerShields();
        CloseAllConversations.CloseAll();
        FlowEvents.Raise(VYXEvents.QuestInterruptApproved, IntroQuestId.intro_quest_2022);
    }
}
