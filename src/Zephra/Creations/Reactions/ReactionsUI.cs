/*
 * Shows a reaction count with either an add or a remove button. SetReactionsData hands over the
 * shared list and the entity's ids, waits for the UI resource and then calls Render. A click runs
 * Change, which sends the request, fetches the newest counts, puts them into the shared list and
 * renders again.
 */
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>How many players have reacted to something, and a button for the player's own reaction.</summary>
public sealed class ReactionsUI : UILoadable
{
    public const string DefaultTypeID = "loveit";

    private const string LoveCommentButton = "8193985f-aed0-4b28-bb6c-1cdba5fcf1d1";
    private const string UnloveCommentButton = "3f48f430-8244-4f84-a1f5-c5a16b2e825d";
    private const string LovesButton = "8d1e22c2-286b-4ee2-ae62-b7424a062a87";

    /// <summary>
    /// GetEmojiByTypeId and GetTypeIdByEmoji both search this table; for an unknown value
    /// Array.Find yields an empty tuple, so they return null.
    /// </summary>
    private static readonly (string TypeId, string Emoji)[] ReactionTypes = [(DefaultTypeID, "\u2764"), ("like", "\U0001F44D")];

    /// <summary>
    /// The list belongs to the thing that players react to. It is changed in place, so that it is right when the thing is shown
    /// again.
    /// </summary>
    private List<Reaction>? reactions;

    private ButtonUI addReactionButton = null!;
    private ButtonUI removeReactionButton = null!;
    private ButtonUI reactionCounterButton = null!;
    private string entitySource = "";
    private string entityId = "";
    private bool isDisabled;
    private CancellationToken token;

    public static string? GetEmojiByTypeId(string? typeId) => Array.Find(ReactionTypes, type => type.TypeId == typeId).Emoji;

    public static string? GetTypeIdByEmoji(string? emoji) => Array.Find(ReactionTypes, type => type.Emoji == emoji).TypeId;

    public void SetContainer(ContainerUI container)
    {
        RectTransform.SetParent(container.RectTransform, keepWorldPlacement: false);
        RectTransform.FitToParent();
    }

    public async Task SetReactionsData(List<Reaction>? reactions, string entitySource, string entityId, bool disableReactionButton, CancellationToken token)
    {
        this.reactions = reactions;
        this.entitySource = entitySource;
        this.entityId = entityId;
        isDisabled = disableReactionButton;
        this.token = token;
        // The buttons exist only after loading, and loading may also fail; waiting for success
        // alone would then not end until the token is cancelled.
        await App.Loop.Until(() => IsLoaded() || IsFailed(), token);
        if (IsLoaded())
            Render();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "reactions_ui";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        addReactionButton = Part<ButtonUI>(LoveCommentButton);
        removeReactionButton = Part<ButtonUI>(UnloveCommentButton);
        reactionCounterButton = Part<ButtonUI>(LovesButton);
        // The lambdas read the fields at the click, so this one subscription also serves entities
        // that are set later.
        addReactionButton.Clicked += () => Change(addReactionButton, new CreateReactionRequest(DefaultTypeID, entitySource, entityId)).Detach("A reaction was not sent");
        removeReactionButton.Clicked += () => Change(removeReactionButton, new DeleteReactionRequest(entitySource, entityId)).Detach("A reaction was not taken back");
        // Shows data that was set before the components existed, or a zero if there is none yet.
        Render();
    }

    private void Render()
    {
        var shown = reactions ?? [];

        // The button beside the number already shows a heart.
        var otherTypes = shown.Where(reaction => reaction.Count > 0).Select(reaction => reaction.ReactionTypeId).Where(type => type != DefaultTypeID).Distinct();
        // Three "loveit" and two "like" give 5 followed by a thumbs-up. A type without an emoji
        // still counts in the sum but adds no text.
        reactionCounterButton.SetText($"{shown.Sum(reaction => reaction.Count)}{string.Concat(otherTypes.Select(GetEmojiByTypeId))}");
        removeReactionButton.Visible = shown.Exists(reaction => reaction.Reacted);
        addReactionButton.Visible = !removeReactionButton.Visible;
        addReactionButton.SetEnabled(!isDisabled);
        removeReactionButton.SetEnabled(!isDisabled);
    }

    /// <summary>Shows the new reaction only after the server has answered. By then the bar may show the reactions to something else.</summary>
    private async Task Change(ButtonUI clicked, OwnReactionRequest request)
    {
        // Copied before the first await, because SetReactionsData can replace the fields while the
        // request runs.
        var (id, source, shared) = (entityId, entitySource, reactions);
        clicked.SetEnabled(false);
        try
        {
            // Counts are fetched only after the change succeeded; if either request fails, the
            // list keeps its old values.
            if (await request.TrySend(token) && await new GetReactionsRequest(source, id).TrySend(token) is { } latest)
            {
                shared?.Clear();
                shared?.AddRange(latest);
            }
        }
        finally
        {
            // Runs after failures too, since Render enables the clicked button again; the UI may
            // have been destroyed in the meantime.
            if (this.IsAlive())
                Render();
        }
    }
}
