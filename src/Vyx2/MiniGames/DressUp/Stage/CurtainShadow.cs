/*
 * Turns the avatar behind a podium's curtain into a flat, translucent silhouette and back. Showing
 * or hiding moves the player object along Z and swaps the avatar's material, both guided by
 * isShadow. A new avatar is coloured only once its skin is ready and its flash is over. While the
 * shadow is visible, the update loop pauses the avatar's animation for most of each cycle.
 */
using Vyx2.Avatars;

namespace Vyx2.MiniGames;

/// <summary>Shows a player who is dressing as a shadow on his curtain. The podium's animations call its methods.</summary>
public sealed class CurtainShadow : ZephraBehaviour
{
    private const float BeforeTheCurtain = -0.1f;
    private const double SecondsOfFlash = 0.6;
    /// <summary>
    /// Rest and movement form a cycle of 5.2 seconds, and the sibling index shifts it by one second
    /// per podium. At time 10, index 0 gives 4.8 and rests, while index 1 gives 0.6 and moves.
    /// </summary>
    private const double SecondsOfRest = 4;
    private const double SecondsOfMovement = 1.2;

    private SkeletalAvatarRenderer? avatar;
    private bool isShadow;
    private bool isPaused;

    [Authored]
    private SceneObject Player { get; set; } = null!;

    [Authored]
    private Color Shade { get; set; } = Color.Black;

    [Authored]
    private float Strength { get; set; } = 0.45f;

    public void SetAvatar(SkeletalAvatarRenderer? renderer)
    {
        // The old renderer must be unhooked before the field is replaced. isShadow is kept, so a
        // new avatar takes over the current state.
        avatar?.SkinReady -= OnSkinReady;
        (avatar, isPaused) = (renderer, false);
        avatar?.SkinReady += OnSkinReady;
    }

    public void ShowShadow() => Set(true);

    public void HideShadow() => Set(false);

    /// <summary>Pauses the avatar's animation most of the time, to save processing time.</summary>
    protected override void OnUpdate() => Pause(isShadow && (App.Clock.Time + Transform.SiblingIndex) % (SecondsOfRest + SecondsOfMovement) > SecondsOfMovement);

    private void Pause(bool value)
    {
        // Acting only on a change keeps Pause and Resume from being called every frame.
        if (value == isPaused || !avatar.IsAlive())
            return;

        isPaused = value;
        if (value)
            avatar.Get<AvatarController>()!.Pause();
        else
            avatar.Get<AvatarController>()!.Resume();
    }

    private void OnSkinReady(SkeletalAvatarRenderer renderer) => ApplyAfterFlash().Detach("A shadow is not seen");

    /// <summary>An avatar flashes when it appears, and this changes its colour. Apply the shadow's colour afterwards.</summary>
    private async Task ApplyAfterFlash()
    {
        // The state is read after the wait, so a curtain that changed meanwhile still gets the
        // right colours.
        await App.Loop.Seconds(SecondsOfFlash, Lifetime);
        Apply();
    }

    private void Set(bool value)
    {
        if (value == isShadow)
            return;

        isShadow = value;
        Player.Transform.LocalPosition = Player.Transform.LocalPosition with { Z = value ? BeforeTheCurtain : 0f };
        Apply();
    }

    private void Apply()
    {
        if (!avatar.IsAlive())
            return;

        if (isShadow ? !avatar.TrySwitchToFillMaterial(out var material) : !avatar.TrySwitchToNormalMaterial(out material))
            return;

        material.SetColor("_FillColor", Shade);
        material.SetColor("_Color", Color.White.WithAlpha(isShadow ? Strength : 1f));
        material.SetFloat("_FillPhase", isShadow ? 1f : 0f);
    }
}
