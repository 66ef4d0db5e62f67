/*
 * Binds a row to a player so that name and level follow his profile, and reports a click with his
 * id. SetModel skips a profile that is already shown; Reset forgets it, so that the same one can
 * be bound again.
 */
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player, and changes with him.</summary>
public sealed class FriendsBrowserItemRenderer : ZephraItemRenderer<Profile>, IObjectItemRenderer
{
    private Profile? profile;

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private TextGraphic UserName { get; set; } = null!;

    [Authored]
    private TextGraphic Level { get; set; } = null!;

    [Authored]
    private Button MainButton { get; set; } = null!;

    void IItemRenderer<object>.SetModel(object model) => SetModel((Profile)model);

    public override void SetModel(Profile model)
    {
        if (model == profile)
            return;

        profile = model;
        base.SetModel(model);
        AvatarSnapshot.Show(model);
        // Escaped, because markup in a player's name would otherwise format the text.
        Bind(nameof(model.Name)).To(() => UserName.Text = RichText.Escape(model.Name ?? ""));
        // A level below 1 is shown as 1.
        Bind(nameof(model.Level)).To(() => Level.Text = Math.Max(1, model.Level).ToString());
    }

    public override void Reset()
    {
        base.Reset();
        profile = null;
    }

    /// <summary>
    /// Added once and reads the field at the click, so a reused row reports its current player, or
    /// an empty id after Reset.
    /// </summary>
    protected override void OnCreated() => MainButton.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(profile?.Id ?? "", "open")));
}
