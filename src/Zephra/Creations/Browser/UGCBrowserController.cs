/*
 * Maps creation types to editor screens and sends reactions to the server. A type's editor must be
 * registered with SetUgcEditorForType before OpenUgcEditor can find it. ReactToUgc checks its
 * input and starts React without waiting for it; React tells the outcome through a
 * UgcReactionAnsweredEvent.
 */
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Carries out what a player does with a creation in a list.</summary>
public sealed class UGCBrowserController : BaseController
{
    private const string ReactionSource = "profilegeneratedcontent";

    private readonly Dictionary<string, Type> editors = [];

    /// <summary>
    /// A second registration for the same type replaces the first.
    /// </summary>
    public void SetUgcEditorForType<TEditor>(string ugcType)
        where TEditor : UILoadable => editors[ugcType] = typeof(TEditor);

    public void OpenUgcEditor(string? ugcType)
    {
        if (ugcType is not null && editors.TryGetValue(ugcType, out var editor))
            Managers.UIManager.OpenByType(editor, nameof(UIConfig.FixedLayers.Front));
        else
            Report.Error("Can't open editor of unknown type: " + ugcType);
    }

    /// <summary>
    /// Missing input is only reported: no request is sent and no UgcReactionAnsweredEvent follows.
    /// </summary>
    public void ReactToUgc(string? reactionType, string? entityId)
    {
        if (string.IsNullOrEmpty(reactionType))
            Report.Error("A reaction to a creation has no type");
        else if (string.IsNullOrEmpty(entityId))
            Report.Error("There is no creation to react to");
        else
            React(reactionType, entityId).Detach("A reaction was not sent");
    }

    private static async Task React(string reactionType, string entityId)
    {
        var isStored = false;
        try
        {
            isStored = await new CreateReactionRequest(reactionType, ReactionSource, entityId).TrySend(CancellationToken.None);

            // Where lists don't tell whom the player loves, the heart may have been his already, and the screens have counted it twice.
            if (isStored && DataModels.Get<DiscoveryDataModel>() is { KnowsAdditions: false }
                && await new GetReactionsRequest(ReactionSource, entityId).TrySend(CancellationToken.None) is { } newest)
                UgcRecords.Find(entityId)?.Reactions = newest;
        }
        finally
        {
            // The answer goes out even if a request throws; isStored is still false if the first
            // one did.
            EventBus.Instance.Publish(new UgcReactionAnsweredEvent(reactionType, entityId, isStored));
        }
    }
}
