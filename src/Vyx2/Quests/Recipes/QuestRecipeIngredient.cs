namespace Vyx2.Quests;

[Authored]
public sealed class QuestRecipeIngredient
{
    /// <summary>Its progress is what the player has.</summary>
    public string SubQuestId { get; set; } = "";

    /// <summary>The key of its picture.</summary>
    public string SpriteReference { get; set; } = "";
}
