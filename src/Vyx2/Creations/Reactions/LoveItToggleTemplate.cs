using Engine.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The heart of a creation, in a template. It never shows on the player's own, and leaves the counting to its screen.</summary>
public sealed class LoveItToggleTemplate : View
{
    private LoveItButtons? buttons;

    public event EventHandler? LovitRequestSent;

    /// <summary>Names the creation, since another may show by then.</summary>
    public event EventHandler<string>? UnlovitRequestSent;

    public Button LoveItButton { get; set; } = null!;

    public Button UnloveItButton { get; set; } = null!;

    public string? UgcInfoId { get; private set; }

    public string? Owner { get; private set; }

    /// <summary>Shows the button that fits, and gives all reactions to the creation.</summary>
    public async Task<List<Reaction>> SetUGCInfo(PGCDownloadingInfoBase ugcInfo, string? owner, CancellationToken token)
    {
        (UgcInfoId, Owner) = (ugcInfo.Id, owner);
        var reactions = await LoveItButtons.GetReactions(UgcInfoId, token);
        SceneObject.SetActive(LoveItButtons.AreOffered(UgcInfoId, Owner));
        buttons ??= CreateButtons();
        buttons.Creation = ugcInfo;
        buttons.Show(reactions.Exists(reaction => reaction.Reacted));
        return reactions;
    }

    protected override void Release()
    {
        buttons?.Dispose();
        base.Release();
    }

    private LoveItButtons CreateButtons()
    {
        var created = new LoveItButtons(LoveItButton, UnloveItButton);
        created.Loved += () => LovitRequestSent?.Invoke(this, EventArgs.Empty);
        created.Unloved += ugcId => UnlovitRequestSent?.Invoke(this, ugcId);
        return created;
    }
}
