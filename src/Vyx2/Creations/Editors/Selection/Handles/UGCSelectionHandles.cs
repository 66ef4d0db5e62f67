/*
 * Acts as a screen that gives its button pictures to the handles it is opened with. Open passes
 * the handles as a parameter. SetupComponents then looks up each living handle's pictures by id,
 * hands them to OnGraphicsLoaded, and hides what remains.
 */
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Loads the pictures of the buttons beside the selection frame, and moves them into the buttons.</summary>
public sealed class UGCSelectionHandles : UILoadable
{
    public const string ParamHandles = "Handles";

    /// <summary>
    /// These ids must match the parts of the loaded resource, because SetupComponents finds a
    /// handle's buttons by them.
    /// </summary>
    public const string DeleteButton = "599f3f39-7a0c-4f29-ac3e-25936f7e123c";
    public const string RotateButton = "59b25520-4df3-4564-8b57-80fbd3045005";
    public const string MoveButton = "38e2cdc6-b2ca-420d-b50a-bdeceb890578";
    public const string SwitchToWalkingButton = "a68bd243-9869-4fa0-a463-137ac608937e";
    public const string SwitchToIdleButton = "317b1eac-a872-43ef-b7f3-21690775941d";
    public const string StopEmoteButton = "94d948a7-f9a0-4ffa-b34c-47777cc6c185";
    public const string EditSubtitlesButton = "3dfa6942-a74e-4e81-a602-ed5a6fdb2e3c";
    public const string AnimationButton = "87669a40-fa0f-4b93-8cc8-50be385d6d96";
    public const string BeginCarriableInteractionButton = "16d4c648-5c63-48f8-960d-a716b9cf76e3";
    public const string StopCarriableInteractionButton = "25d31339-1240-453d-8487-2ef10b5f258f";
    public const string BeginEditModeButton = "1b11f96a-0f32-4785-a66b-b02ece4cc86d";
    public const string EndEditModeButton = "9e697c75-4748-4a63-bb8c-5de8dbdcfe44";

    public static UGCSelectionHandles Open(IReadOnlyList<UGCSelectionHandle> handles) =>
        Managers.UIManager.Open<UGCSelectionHandles>(nameof(UIConfig.FixedLayers.Back), parameters: new() { [ParamHandles] = handles });

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "ugc_selection_handles";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        foreach (var handle in (IReadOnlyList<UGCSelectionHandle>)Parameters![ParamHandles]!)
        {
            // A handle may have been destroyed before the screen was ready. The pictures arrive in
            // the order of GraphicsIds, on which handles rely when they take graphics[0] or pair
            // buttons with actions.
            if (handle.IsAlive())
                handle.OnGraphicsLoaded([.. handle.GraphicsIds.Select(id => Part<ButtonUI>(id))]);
        }

        // Has to follow the loop: pictures that a handle took have left this transform by then,
        // and hiding earlier would hide them too.
        foreach (var unused in Transform.Children)
            unused.SceneObject.SetActive(false);
    }
}
