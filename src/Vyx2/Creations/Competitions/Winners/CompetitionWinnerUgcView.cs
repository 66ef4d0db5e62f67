/*
 * Shows one winning creation with its title, snapshot and author, and passes clicks on to the view
 * model. The bindings are made once a view model is set, and they copy each property to its
 * graphic. The whole scene object is switched on and off with Valid, so a winner that is missing
 * or withdrawn takes no part in the display.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed class CompetitionWinnerUgcView : ViewModelView<CompetitionWinnerUgcViewModel>
{
    [Authored]
    private TextGraphic TitleText { get; set; } = null!;

    [Authored]
    private RawImage Snapshot { get; set; } = null!;

    [Authored]
    private Button UgcSnapshotButton { get; set; } = null!;

    [Authored]
    private Button AvatarButton { get; set; } = null!;

    [Authored]
    private AspectFitter PreviewAspectRatioFitter { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var (model, name) = (ViewModel!, this.Get<AvatarNameUI>()!);
        Bind(UgcSnapshotButton).To(new RelayCommand(model.SnapshotClicked));
        Bind(AvatarButton).To(new RelayCommand(model.AvatarClicked));
        Bind(nameof(model.Title)).To(() => TitleText.Text = model.Title);
        Bind(nameof(model.AuthorProfile)).To(() => name.SetProfile(model.AuthorProfile));
        Bind(nameof(model.UGCSnapshot)).To(() =>
        {
            Snapshot.Texture = model.UGCSnapshot;
            // The cast comes before the division, so whole-number sizes keep their fraction: 800
            // by 600 gives about 1.33, not 1. Without a picture the last ratio stays.
            if (model.UGCSnapshot is { } picture)
                PreviewAspectRatioFitter.Ratio = (float)picture.Width / picture.Height;
        });
        Bind(nameof(model.Valid)).To(() => SceneObject.SetActive(model.Valid));
    }
}
