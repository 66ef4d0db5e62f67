/*
 * Draws one player as a row with picture, name and a button for adding a friend. OnCreated builds
 * the friend button's controller and wires the picture click, so it has to run before SetModel,
 * which fills the row and can be called again for another player. OnRemoved disposes the
 * controller.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Hud;
using Vyx2.Social;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed class WhoLovedYourUGCItemRenderer : ZephraItemRenderer<WhoLovedYourUGCItemRendererModel>, IObjectItemRenderer
{
    private AddFriendButtonController? addFriendButtonController;
    private WhoLovedYourUGCItemRendererModel? model;

    [Authored]
    private TextGraphic NameTextfield { get; set; } = null!;

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private Button AvatarSnapshotButton { get; set; } = null!;

    [Authored]
    private Button AddFriendButton { get; set; } = null!;

    void IItemRenderer<object>.SetModel(object model) => SetModel((WhoLovedYourUGCItemRendererModel)model);

    public override void SetModel(WhoLovedYourUGCItemRendererModel model)
    {
        base.SetModel(model);
        this.model = model;
        AvatarSnapshot.Show(model.Profile);
        NameTextfield.Text = model.Profile.Name ?? "";
        // The name takes the "_Color" value of one of two shared materials, chosen by membership;
        // the materials themselves stay unchanged.
        NameTextfield.Color = (model.Profile.IsMember ? MaterialProvider.Instance.VIPProfileNameMat : MaterialProvider.Instance.NormalProfileNameMat).GetColor("_Color");
        addFriendButtonController!.SetProfile(model.Profile);
    }

    protected override void OnCreated()
    {
        addFriendButtonController = new AddFriendButtonController(AddFriendButton);
        // Reads the field at the time of the click, so one handler serves whichever player the row
        // shows last, and does nothing before the first model.
        AvatarSnapshotButton.Clicked.Add(() =>
        {
            if (model is not null)
                ProfilePopupManager.Show(model.Profile);
        });
    }

    protected override void OnRemoved()
    {
        addFriendButtonController?.Dispose();
        base.OnRemoved();
    }
}
