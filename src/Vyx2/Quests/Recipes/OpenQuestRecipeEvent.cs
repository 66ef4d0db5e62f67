namespace Vyx2.Quests;

/// <summary>Opens the card of a recipe.</summary>
/// <param name="recipeId">Name of the recipe.</param>
/// <param name="viewAddress">Asset key of the card's template.</param>
public sealed class OpenQuestRecipeEvent(string recipeId, string viewAddress) : EventBase
{
    public string RecipeId { get; } = recipeId;

    public string ViewAddress { get; } = viewAddress;
}
