/*
 * Looks for the lower left corner of the screen up to five times and opens the button's view
 * inside it when found. This runs detached, so Run returns without waiting for it.
 */
using Vyx2.Hud;
using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Adds the recipe button to the buttons at the lower left, as soon as those exist.</summary>
public sealed class ShowQuestRecipeButton() : ActionUnit("inputTrigger", "outputTrigger")
{
    private const string ViewAddress = "open_quest_recipe_button";
    private const int MostLooks = 5;

    protected override void Run() => Show(DataModels.Get<UserSession>().CancellationToken).Detach("The button for a recipe did not appear");

    private static async Task Show(CancellationToken token)
    {
        for (var look = 1; look <= MostLooks; look++)
        {
            if (Managers.UIManager.GetFirstInstanceOf<MainUIBottomLeft>() is { } corner)
            {
                await Managers.ViewManager.OpenExclusiveTemplateAsync<QuestRecipeOpener>(ViewAddress, corner.Transform, CancellationToken.None);
                return;
            }

            // The pause grows by a second each time, so the looks come about 0, 1, 3, 6 and 10
            // seconds after the start.
            await App.Loop.Seconds(look, token);
        }
    }
}
