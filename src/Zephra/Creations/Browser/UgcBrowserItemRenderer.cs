/*
 * Draws one creation as a tile and keeps it current through a Binder. SetModel makes a new Binder
 * for each creation and OnCreationChanged fills it, with one binding for each property or button.
 * A like is counted on the shown record at once and then sent through ReactToUgcCommand, with a
 * receipt that can take it back. Reset and OnRemoved dispose of the bindings.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A creation in a list, with its maker, its hearts and its comments.</summary>
public class UgcBrowserItemRenderer : ZephraItemRenderer, IObjectItemRenderer
{
    public const string REACTION_TYPE = "loveit";

    private readonly ReportUgcCommand reportUgcCommand = new();
    private readonly ReactToUgcCommand reactToUgcCommand = new();
    private Binder? binder;

    [Authored]
    protected UgcSnapshot? UgcSnapshot { get; private set; }

    [Authored]
    protected Button MainButton { get; private set; } = null!;

    protected UgcInfo? Ugc { get; private set; }

    /// <summary>The format of the number of hearts.</summary>
    protected virtual string LoveFormat => "{0} loves";

    protected virtual string CommentFormat => "{0} comments";

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private TextGraphic UserName { get; set; } = null!;

    [Authored]
    private TextGraphic UgcName { get; set; } = null!;

    [Authored]
    private TextGraphic CommentCounter { get; set; } = null!;

    [Authored]
    private TextGraphic LikeCounter { get; set; } = null!;

    [Authored]
    private Button LikeButton { get; set; } = null!;

    /// <summary>Shown in place of the like button while the player loves the creation.</summary>
    [Authored]
    private SceneObject LovedMark { get; set; } = null!;

    [Authored]
    private Button ReportButton { get; set; } = null!;

    /// <summary>
    /// Reads Ugc without a null check, so it may be called only while a creation is set.
    /// </summary>
    private bool IsLoved => Ugc!.Reactions.Exists(reaction => reaction is { ReactionTypeId: REACTION_TYPE, Reacted: true });

    public void SetModel(object model)
    {
        // The same record needs no new bindings, as the existing ones already follow its changes.
        if (model == Ugc)
            return;

        Ugc = (UgcInfo)model;
        // The old bindings would otherwise go on writing the former creation's values into this
        // tile.
        binder?.Dispose();
        binder = new Binder(Ugc);
        OnCreationChanged(Ugc, binder);
    }

    /// <summary>Forgets the creation, so that the tile is drawn anew even if it gets the same one again.</summary>
    public override void Reset()
    {
        binder?.Dispose();
        Ugc = null;
        base.Reset();
    }

    /// <summary>Called for each new creation. Bindings that are made here are removed before the next one.</summary>
    protected virtual void OnCreationChanged(UgcInfo shown, Binder bindings)
    {
        bindings.Bind(nameof(shown.Title)).To(() => UgcName.Text = shown.Title ?? "");
        bindings.Bind(nameof(shown.Reactions)).To(() =>
        {
            // The number is the sum over all reaction entries, not just REACTION_TYPE: counts of 3
            // and 2 give "5 loves".
            LikeCounter.Text = string.Format(LoveFormat, shown.Reactions.Sum(reaction => reaction.Count));
            LovedMark.SetActive(IsLoved);
            // IsLoved helps decide whether the like button may be used, so the commands are
            // checked again whenever the reactions change.
            bindings.RefreshCommands();
        });
        bindings.Bind(nameof(shown.CommentCount)).To(() => CommentCounter.Text = string.Format(CommentFormat, shown.CommentCount));
        bindings.Bind(nameof(shown.OwnerProfile)).To(() =>
        {
            if (shown.OwnerProfile is { } owner)
                AvatarSnapshot.Show(owner);
            else
                AvatarSnapshot.Clear();
            UserName.Text = shown.OwnerProfile?.Name ?? "";
        });
        bindings.Bind(ReportButton).WithCanExecuteHandler(ShowWhenPossible)
            .To(reportUgcCommand).WithParameterGetter(() => new ReportUgcCommand.Payload(shown.Id, shown.OwnerProfile));
        bindings.Bind(LikeButton).WithCanExecuteHandler(ShowWhenPossible)
            .To(new RelayCommand<ReactToUgcCommand.Payload>(ReactToUgc, CanReactToUgc)).WithParameterGetter(() => new ReactToUgcCommand.Payload(REACTION_TYPE, shown.Id, shown.Owner));
        // A layout may lack the snapshot, hence the null check.
        bindings.Bind(nameof(shown.Resources)).To(() => UgcSnapshot.OrNull()?.Show(shown));
    }

    protected virtual void OnClickedMainButton() => OnClicked(new ItemRendererEventArgs(Ugc?.Id ?? "", "open"));

    protected override void OnCreated() => MainButton.Clicked.Add(OnClickedMainButton);

    protected override void OnRemoved()
    {
        binder?.Dispose();
        base.OnRemoved();
    }

    /// <summary>
    /// Hides a button that can't be used instead of showing it disabled.
    /// </summary>
    private static void ShowWhenPossible(Button button, bool isPossible) => button.SceneObject.SetActive(isPossible);

    /// <summary>
    /// Rules out a second heart; the command itself rules out the player's own creations.
    /// </summary>
    private bool CanReactToUgc(ReactToUgcCommand.Payload? payload) => !IsLoved && reactToUgcCommand.CanExecute(payload);

    private void ReactToUgc(ReactToUgcCommand.Payload? payload)
    {
        // Kept in a local because the tile may show another creation by the time the heart is
        // taken back.
        var loved = Ugc!;
        loved.AddReaction(REACTION_TYPE);
        // Set up before the command runs, so that the answer can't come before anything waits for
        // it.
        ReactionReceipt.Await(REACTION_TYPE, loved.Id, () => loved.DeductReaction(REACTION_TYPE));
        reactToUgcCommand.Execute(payload);
    }
}
