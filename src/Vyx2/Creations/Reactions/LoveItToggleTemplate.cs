using Engine.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The heart button of a creation, for screens made of templates. It is hidden on the player's own creations.</summary>
public sealed class LoveItToggleTemplate : View
{
    private LoveItButtons? buttons;

    public event EventHandler? LovitRequestSent;

    /// <summary>Raised with the creation's id when the heart has been taken back. Another creation may be shown by then.</summary>
    public event EventHandler<string>? UnlovitRequestSent;

    public Button LoveItButton { get; set; } = null!;

    public Button UnloveItButton { get; set; } = null!;

    public string? UgcInfoId { get; private set; }

    public string? Owner { get; private set; }

    /// <summary>Shows the button that applies, and returns all reactions to the creation.</summary>
    public async Task<List<Reaction>> SetUGCInfo(PGCDownloadingInfoBase ugcInfo, string? owner, CancellationToken token)
    {
        (UgcInfoId, Owner) = (ugcInfo.Id, owner);
        var reactions = await LoveItButtons.GetReactions(UgcInfoId, token);
        SceneObject.SetActive(LoveItButtons.AreOffered(UgcInfoId, Owner));
        buttons ??= CreateButtons();
        buttons.Begin(ugcInfo, reactions);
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
