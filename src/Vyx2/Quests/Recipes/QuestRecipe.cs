namespace Vyx2.Quests;

/// <summary>Something that the player can make from items that he has collected for a quest.</summary>
[Authored]
public sealed class QuestRecipe
{
    public string Name { get; set; } = "";

    /// <summary>The quest that makes progress when the recipe is made.</summary>
    public string QuestId { get; set; } = "";

    public List<QuestRecipeIngredient> Ingredients { get; set; } = [];
}
