/*
 * Shows the details of a home from its view model and passes clicks on its buttons to the model's
 * commands. When a model is set, each property is bound to the code that displays it, and a
 * comments panel is created and connected to the model's home. The model must therefore already
 * have its home by then. Whether the home is the player's own decides between the edit button and
 * the heart buttons. While the comments are open, the chat gives way to them.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Assets;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The panel over a home: its name, its owner, and how many visitors love it or have commented.</summary>
public sealed class MyHomeOwnerView : ViewModelView<MyHomeOwnerViewModel>
{
    /// <summary>The ending in the names of songs that also exist in a short version. It is not shown.</summary>
    private const string WholeSong = " FULL";

    /// <summary>
    /// Taken once when the model is set, before the bindings, because IsOwn compares the creator
    /// with it.
    /// </summary>
    private string? myProfileId;
    private MyHomeComments? comments;

    public TextGraphic HomeName { get; set; } = null!;

    public TemplateLocalize Modified { get; set; } = null!;

    public SceneObject SongLayout { get; set; } = null!;

    public TextGraphic SongName { get; set; } = null!;

    public TemplateLocalize Creator { get; set; } = null!;

    public TemplateLocalize CreatorVip { get; set; } = null!;

    public AvatarSnapshot CreatorSnapshot { get; set; } = null!;

    public Button CreatorButton { get; set; } = null!;

    public Image VipBadge { get; set; } = null!;

    public Button EditButton { get; set; } = null!;

    public Button LoveItButton { get; set; } = null!;

    public Button LovedButton { get; set; } = null!;

    public Button CommentsButton { get; set; } = null!;

    public TextGraphic LikeCount { get; set; } = null!;

    public RectTransform CommentsContainer { get; set; } = null!;

    public TextGraphic CommentCount { get; set; } = null!;

    private bool IsOwn => ViewModel?.CreatorProfile?.Id == myProfileId;

    /// <summary>Finds the panel of a home if the player is there.</summary>
    public static MyHomeOwnerView? Of(string? homeId) =>
        homeId is not null && CurrentMultiplayerChatRoom.Value?.CurrentRoomType == homeId ? App.Scenes.Find<MyHomeOwnerView>() : null;

    public void OpenComments() => comments?.Open();

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        myProfileId = Current.Profile?.Id;
        Bind(nameof(model.CreatorProfile)).To(ShowCreator);
        Bind(nameof(model.CommentCount)).To(() => CommentCount.Text = model.CommentCount.ToString(CultureInfo.InvariantCulture));
        Bind(nameof(model.LikeCount)).To(() => LikeCount.Text = model.LikeCount.ToString(CultureInfo.InvariantCulture));
        Bind(nameof(model.SongName)).To(ShowSong);
        Bind(nameof(model.HomeName)).To(() => HomeName.Text = model.HomeName);
        Bind(nameof(model.Modified)).To(() => Modified.FormatArgs = [model.Modified]);
        Bind(nameof(model.Loved)).To(ShowLoveButtons);
        Bind(nameof(model.Visible)).To(() => SceneObject.SetActive(model.Visible));
        Bind(CreatorButton).To(model.OpenCreatorCommand);
        Bind(EditButton).To(model.EditHomeCommand);
        Bind(LoveItButton).To(model.LoveCommand);
        Bind(LovedButton).To(model.UnLoveCommand);
        // Set once here and not bound, so a creator who arrives later does not change this button.
        EditButton.SceneObject.SetActive(IsOwn);
        comments = new MyHomeComments(CommentsButton, CommentsContainer, CommentCount);
        comments.ShowBegan += static () => PersistentUIManager.Instance.GiveWay(PersistentUIType.ChatUI, givesWay: true);
        comments.HideBegan += static () => PersistentUIManager.Instance.GiveWay(PersistentUIType.ChatUI, givesWay: false);
        // Hands over the home that WithContext has stored in the model, so WithContext has to run
        // before the view gets the model.
        model.SetCommentEntity(comments);
    }

    protected override void OnViewModelUnsetting()
    {
        comments?.Dispose();
        // The panel can go while the comments are open, and the chat must not go on giving way
        // then.
        PersistentUIManager.Instance.GiveWay(PersistentUIType.ChatUI, givesWay: false);
    }

    private void ShowCreator()
    {
        // Without a profile, the creator shown before stays as he is.
        if (ViewModel!.CreatorProfile is not { } creator)
            return;

        // Both labels get the name, but only one is shown: CreatorVip with the badge for members,
        // Creator for others.
        Creator.FormatArgs = CreatorVip.FormatArgs = [creator.Name];
        VipBadge.SceneObject.SetActive(creator.IsMember);
        CreatorVip.SceneObject.SetActive(creator.IsMember);
        Creator.SceneObject.SetActive(!creator.IsMember);
        CreatorSnapshot.Show(creator);
    }

    private void ShowSong()
    {
        // "Moonlight FULL" becomes "Moonlight". Case matters, so "Moonlight Full" stays whole. A
        // home without a song has an empty name, which hides the layout.
        SongName.Text = ViewModel!.SongName.Replace(WholeSong, "", StringComparison.Ordinal);
        SongLayout.SetActive(SongName.Text.Length > 0);
    }

    private void ShowLoveButtons()
    {
        // In his own home the player sees neither button; elsewhere he sees exactly one of the
        // two.
        LovedButton.SceneObject.SetActive(!IsOwn && ViewModel!.Loved);
        LoveItButton.SceneObject.SetActive(!IsOwn && !ViewModel!.Loved);
    }
}
