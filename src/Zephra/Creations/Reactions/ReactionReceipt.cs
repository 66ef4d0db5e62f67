namespace Zephra.Creations;

/// <summary>Takes back a reaction that was shown at once but could not be stored.</summary>
public static class ReactionReceipt
{
    /// <summary>Has to be called before the reaction is sent.</summary>
    /// <param name="takeBack">Called if the backend does not store the reaction.</param>
    public static void Await(string reactionType, string? entityId, Action takeBack)
    {
        if (!string.IsNullOrEmpty(entityId))
            EventBus.Instance.BindToEvent<UgcReactionAnsweredEvent>(OnAnswered);

        void OnAnswered(UgcReactionAnsweredEvent answer)
        {
            if (answer.ReactionType != reactionType || answer.EntityId != entityId)
                return;

            EventBus.Instance.UnbindFromEvent<UgcReactionAnsweredEvent>(OnAnswered);
            if (!answer.IsStored)
                takeBack();
        }
    }
}
