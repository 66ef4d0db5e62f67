/*
 * Shows how many players love the current creation and who loved it last, and keeps both in step
 * with the love toggle. SetupLoves must run before the first creation is set, since the other
 * methods use the toggle, the avatar and the panel that it creates. For a creation, ShowLovers
 * shows the count already known and then loads the latest lover.
 */
using Vyx2.Account;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed partial class UGCPreview
{
    private const string LatestLover = "6b435af8-c434-4bd7-bdc3-dcd7a27cbfe7";
    private const string WhoLovedThisButton = "71a5e072-26ba-4dd5-b95e-0d9aa2a75857";
    private const string LoversPanel = "176e3051-ab8f-4dc6-aa94-01137644b5ea";
    private const string LatestLoverName = "044bea30-3693-460f-9942-86a76f5cf5fe";
    private const string LoveCountText = "2bcd03cc-f99d-4ac0-a0dc-1958e8bcfce0";
    private const string Lovers = "58740f6c-26ef-4e35-9c9b-52b9b04f028c";
    private const string Others = "7342c145-6c1e-4f30-886c-aed648e698bf";

    private LoveItToggle? loveItToggle;
    private WhoLovedYourUGCController? whoLovedYourUGCController;
    private AvatarSnapshotUI? latestLover;

    public event Action<int>? OnUGCReactionUpdated;

    private int LoveCount => currentUGCItem.Reactions.Find(reaction => reaction.GetReactionType() == LoveItEvent.ReactionType)?.Count ?? 0;

    private void SetupLoves()
    {
        loveItToggle = UIUtility.LoadLoadableTypeIntoContainer<LoveItToggle>(Part<ContainerUI>(LoveIt), dontDestroy: false);
        loveItToggle.LovitRequestSent += (_, _) =>
        {
            // The count is raised in the model first, because ShowLatestLover reads it again for
            // the text.
            currentUGCItem.AddReaction(LoveItEvent.ReactionType);
            ShowLatestLover(Current.Profile!);
            Track("like");
        };
        loveItToggle.UnlovitRequestSent += (_, ugcId) =>
        {
            // The id may belong to a creation that the player has already left, so it is looked
            // up. The current one is appended because it need not be in the list.
            ugcItemListModels.Append(currentUGCItem).FirstOrDefault(creation => creation.Id == ugcId)?.DeductReaction(LoveItEvent.ReactionType);
            if (currentUGCItem.Id == ugcId && this.IsAlive())
                ShowLovers(currentUGCItem, tokenSource.Token).Detach("The lovers of a creation are not shown");
        };

        latestLover = Part<AvatarSnapshotUI>(LatestLover);
        whoLovedYourUGCController = new WhoLovedYourUGCController(
            Part<ButtonUI>(WhoLovedThisButton).Button, Part(LoversPanel).RectTransform);
        AddSidePanel(whoLovedYourUGCController);
    }

    private Task SetupLoveItButton(UgcInfo creation, CancellationToken token) =>
        loveItToggle!.SetUGCInfo(creation.ToDownloadingInfo(), creation.Owner, creation.Reactions, token);

    private async Task ShowLovers(UgcInfo creation, CancellationToken token)
    {
        whoLovedYourUGCController!.SetEntity(creation.ToDownloadingInfo(), LoveCount);
        ShowLoveCount();
        var latest = await UgcManager.GetReactorsByUgcIdEdgeList(creation.Id!, "", 1, token);
        // Without a latest lover, or if the count has dropped to 0 meanwhile, the sentence stays
        // hidden.
        if (latest?.Nodes.FirstOrDefault()?.Id is not { } id || LoveCount == 0 || await ProfileManager.Instance.GetProfileFromCacheOrService(id, token) is not { } lover)
            return;

        ShowLatestLover(lover);
    }

    private void ShowLatestLover(Profile lover)
    {
        // This must precede ShowLoveCount, which shows the sentence only if the avatar is visible.
        latestLover!.Visible = true;
        latestLover.Show(lover);
        Part<TextUI>(LatestLoverName).SetText(lover.Name);
        ShowLoveCount();
    }

    /// <summary>Shows how many players love the creation. The sentence about them is hidden until one player's name has loaded.</summary>
    private void ShowLoveCount()
    {
        var count = LoveCount;
        ShowNumber(Part<TextUI>(LoveCountText), count);
        Part(Lovers).Visible = count > 0 && latestLover!.Visible;
        // The shown player is not counted among the others: 5 loves give 4 others.
        Part<TextUI>(Others).SetLocalizeKey(count == 1 ? "VYX2_UGC_LIKEDTHIS_ONELIKE" : "VYX2_UGC_LIKEDTHIS", [count - 1]);
        whoLovedYourUGCController!.LoveCountUpdated(count);
        Receivers.Tell(OnUGCReactionUpdated, receiver => receiver(count));
    }
}
