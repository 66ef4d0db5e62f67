namespace Vyx2.Quests;

/// <summary>Asks for the card of a recipe.</summary>
/// <param name="recipeId">Its name.</param>
/// <param name="viewAddress">The key of the card's template.</param>
public sealed class OpenQuestRecipeEvent(string recipeId, string viewAddress) : EventBase
{
    public string RecipeId { get; } = recipeId;

    public string ViewAddress { get; } = viewAddress;
}
