using System.Globalization;
using Engine.Animation;
using Engine.Drawing;
using Engine.Physics;
using Engine.Text;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The podium of one player on a stage, with his name, his score and the remaining time. A click on it opens his profile.</summary>
public abstract class StagePodium : ZephraBehaviour
{
    private Camera? mainCamera;
    private float timerFullWidth;
    private Profile? named;

    protected Profile? Player { get; set; }

    [Authored]
    protected SceneObject PlayerPosition { get; private set; } = null!;

    [Authored]
    protected Animator Animator { get; private set; } = null!;

    [Authored]
    protected TextRenderer PlayerName { get; private set; } = null!;

    [Authored]
    protected TextRenderer PlayerNameVip { get; private set; } = null!;

    [Authored]
    protected QuizSpeechBubbleBehaviour SpeechBubble { get; private set; } = null!;

    [Authored]
    protected Color OwnNameColor { get; private set; } = Color.Black;

    [Authored]
    protected Color NameColor { get; private set; } = Color.Black;

    /// <summary>Whether to show the particles for VIPs when a player appears.</summary>
    [Authored]
    protected bool IsVip { get; private set; }

    [Authored]
    private TextRenderer Score { get; set; } = null!;

    [Authored]
    private SpriteRenderer Timer { get; set; } = null!;

    [Authored]
    private BoxCollider Collider { get; set; } = null!;

    public Profile? GetProfile() => Player;

    public void SetCamera(Camera camera) => mainCamera = camera;

    /// <param name="score">The score. If it is negative, none is shown.</param>
    public virtual void SetScore(int score) => ShowScore(score < 0 ? "" : score.ToString(CultureInfo.InvariantCulture));

    /// <summary>Shows the player's name and updates it when it changes; null removes the name.</summary>
    protected void ShowNameOf(Profile? player)
    {
        named?.ProfileNameChanged -= WriteName;
        named = player;
        PlayerName.Text = "";
        PlayerNameVip.Text = "";
        if (player is null)
            return;

        WriteName(player.Name);
        player.ProfileNameChanged += WriteName;
    }

    protected void ShowScore(string text) => Score.Text = text;

    protected void ShowTime(float share) => Timer.Size = Timer.Size with { X = timerFullWidth * share };

    protected override void OnAwake()
    {
        timerFullWidth = Timer.Size.X;
        SetScore(-1);
        ShowTime(0f);
        this.Listen<CameraControllerEvent>(OnCameraEvent);
    }

    protected override void OnDestroyed()
    {
        named?.ProfileNameChanged -= WriteName;
        base.OnDestroyed();
    }

    private void WriteName(string? name) => (named!.IsMember ? PlayerNameVip : PlayerName).Text = RichText.Escape(name ?? "");

    private void OnCameraEvent(CameraControllerEvent e)
    {
        if (e.Type == CameraControllerEventType.Tapped && Player is not null && !MiniGameHelper.IsAsking && StageTap.Meets(mainCamera, e.GetScreenPosition(), Collider))
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, Player));
    }
}
