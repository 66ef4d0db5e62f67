/*
 * Copies a template once per reward item and hands clicks on the claim button to the view model.
 * The view model fetches ItemRewards asynchronously, so ShowItems rebuilds the pictures at each
 * change of that property.
 */
using Engine.UI;
using Vyx2.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>A page on which the player claims items as a reward.</summary>
public sealed class ConversationItemRewardView : ConversationPageView
{
    private readonly List<SceneObject> pictures = [];

    [Authored]
    private Button ClaimButton { get; set; } = null!;

    [Authored]
    private Transform ItemContainer { get; set; } = null!;

    [Authored]
    private SceneObject SnapshotTemplate { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        SnapshotTemplate.SetActive(false);
        Bind(nameof(ViewModel.ItemRewards)).To(ShowItems);
        Bind(ClaimButton).To(ViewModel!.ClaimItemCommand);
    }

    private void ShowItems()
    {
        // The old copies must go first, or a second change would add its pictures to those already
        // there. Null rewards leave the container empty.
        pictures.ForEach(picture => picture.Destroy());
        pictures.Clear();
        foreach (var item in ViewModel!.ItemRewards ?? [])
        {
            var picture = SnapshotTemplate.Instantiate(ItemContainer);
            pictures.Add(picture);
            picture.SetActive(true);
            picture.Get<SnapshotController>()?.LoadSnapshot(item);
        }
    }
}
