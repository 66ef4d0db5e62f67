using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his creation is published, and offers to show it. The code that opens the popup also has to close it.</summary>
public sealed class UGCPublishingConfirmedPopup : UILoadable
{
    private const string ViewButton = "bb765243-0688-45f2-9786-4aed3afbcb8f";
    private const string BackButton = "ad2db7ae-25b2-4ea6-9005-a60baa0b1c82";

    public event Action? ViewPressed;

    public event Action? BackPressed;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "publish_ugc_confirm";
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        this.OnClick(ViewButton, OnViewPressed);
        this.OnClick(BackButton, () => BackPressed?.Invoke());
        if (!UGCBrowserManager.Instance.IsForCompetition)
            return;

        GetComponentByName<TextUI>("Words")?.SetLocalizeKey("VYX2_UGC_PUBLISHED_FOR_COMPETITION");
        GetComponentById<ButtonUI>(ViewButton)?.SetLocalizeKey("VYX2_UGC_PUBLISHED_TO_COMPETITION");
    }

    private void OnViewPressed()
    {
        ViewPressed?.Invoke();
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_dressup_1_LooksViewNowButton).Detach("A step of the intro was lost");
    }
}
