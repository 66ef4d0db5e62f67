namespace Zephra.Creations;

/// <summary>A reaction is shown before it is stored. Whoever shows it says here how to take it back if it never is.</summary>
public static class ReactionReceipt
{
    /// <summary>To be called before the reaction is sent.</summary>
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
