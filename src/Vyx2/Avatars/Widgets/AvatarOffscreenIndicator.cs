/*
 * Feeds the inherited off-screen indicator with a target and shows a snapshot of the player in it.
 * The public Setup and SetupComponents may run in either order: the first stores the data, the
 * second connects the arrow and its button. Both then call Initialize, which goes on only when the
 * layout is loaded and the data are there.
 */
using Engine.Drawing;
using Vyx2.Hud;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Points to a player's avatar that is outside the screen. It starts when both its layout and the player's data are available.</summary>
public sealed class AvatarOffscreenIndicator : RotatingOffScreenIndicator
{
    private const string DirectionContainer = "2c630055-83e8-4026-b3fd-9e2f3cbba409";
    private const string Arrow = "a05e65eb-2fbc-4124-a9b0-b8981e53cc5d";
    private const string Snapshot = "d56026b7-d3fb-484c-90e4-4b9b695e9437";

    private (Transform Target, OffScreenUIConfig Config, Profile Profile, Camera Camera)? data;

    public void Setup(Transform target, OffScreenUIConfig config, Profile profile, Camera camera)
    {
        data = (target, config, profile, camera);
        Initialize();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "avatar_offscreen_indicator";
        SceneObject.AddComponent<PartOfMainScreen>();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        RotatingTransform = GetComponentById<ContainerUI>(DirectionContainer)?.Transform;
        if (GetComponentById<ImageUI>(Arrow)?.Image is { } arrow)
        {
            arrow.TakesHits = true;
            Btn.Target = arrow;
        }

        Initialize();
    }

    private void Initialize()
    {
        // The data stay null until the public Setup has run, so a layout that is ready first stops
        // here and waits for that call.
        if (!IsLoaded() || data is not var (target, config, profile, camera))
            return;

        GetComponentById<AvatarSnapshotUI>(Snapshot)?.Show(profile);
        Setup(target, config, camera);
    }
}
