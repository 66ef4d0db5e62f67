using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The heart button of a creation, for screens made of layouts. It is hidden on the player's own creations.</summary>
public sealed class LoveItToggle : UILoadable
{
    public const string ResourceIdLoveIt = "loveit_toggle";

    private const string LoveButton = "1d810868-0cb6-4eaf-b6a5-4a6bc234ef3b";
    private const string UnloveButton = "a59c382b-280a-4d28-b772-83e5adb46f8f";

    private LoveItButtons? buttons;
    private ContainerUI? container;

    public event EventHandler? LovitRequestSent;

    /// <summary>Raised with the creation's id when the heart has been taken back. Another creation may be shown by then.</summary>
    public event EventHandler<string>? UnlovitRequestSent;

    public string? UgcInfoId { get; private set; }

    public string? Owner { get; private set; }

    /// <summary>
    /// Shows the button that applies, and returns all reactions to the creation. Until they have come, the ones that a list has
    /// brought tell which button that is, and the player can already use it.
    /// </summary>
    public async Task<List<Reaction>> SetUGCInfo(PGCDownloadingInfoBase ugcInfo, string? owner, List<Reaction> known, CancellationToken token)
    {
        (UgcInfoId, Owner) = (ugcInfo.Id, owner);
        await App.Loop.Until(() => buttons is not null, token);
        Visible = LoveItButtons.AreOffered(UgcInfoId, Owner);
        buttons!.Begin(ugcInfo, known);
        try
        {
            var reactions = await LoveItButtons.GetReactions(UgcInfoId, token);
            buttons.Learn(reactions);
            return reactions;
        }
        catch (ServiceException)
        {
            // The creation is gone, for example.
            buttons.Hide();
            throw;
        }
    }

    public void SetContainer(ContainerUI container)
    {
        this.container = container;
        if (buttons is not null)
            Transform.SetParent(container.Transform, keepWorldPlacement: false);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ResourceIdLoveIt;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        buttons = new LoveItButtons(
            Part<ButtonUI>(LoveButton).Button, Part<ButtonUI>(UnloveButton).Button);
        buttons.Loved += () => LovitRequestSent?.Invoke(this, EventArgs.Empty);
        buttons.Unloved += ugcId => UnlovitRequestSent?.Invoke(this, ugcId);
        buttons.Hide();
        if (container is not null)
            SetContainer(container);
    }

    protected override void OnDisposed()
    {
        buttons?.Dispose();
        base.OnDisposed();
    }
}
