/*
 * Holds the recipes that OpenQuestRecipeViewEventHandler searches by name.
 */
namespace Vyx2.Quests;

public sealed class QuestRecipeConfig : ConfigAsset
{
    public List<QuestRecipe> QuestRecipes { get; set; } = [];
}
