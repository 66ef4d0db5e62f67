namespace Vyx2.Quests;

/// <summary>Something to make of what was gathered for a quest.</summary>
[Authored]
public sealed class QuestRecipe
{
    public string Name { get; set; } = "";

    /// <summary>Gets a step when it is made.</summary>
    public string QuestId { get; set; } = "";

    public List<QuestRecipeIngredient> Ingredients { get; set; } = [];
}
