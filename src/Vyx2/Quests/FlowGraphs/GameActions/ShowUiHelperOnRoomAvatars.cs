using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Shows a hint on all players in the room who are not the player's friends yet.</summary>
public sealed class ShowUiHelperOnRoomAvatars : WaitingUnit
{
    private readonly ValueInput<string> helperType;
    private readonly ValueInput<Vector2> offset;

    public ShowUiHelperOnRoomAvatars()
    {
        helperType = AddValueInput("UI Helper Type", "Hint_Press");
        offset = AddValueInput("Offset from the name tag", new Vector2(0f, 30f));
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        var loader = Managers.AssetManager.LoadAssetAsync<SceneObject>(helperType.Value);
        var template = await loader;
        if (template is null)
            Report.Error($"There is no helper {helperType.Value}: {loader.ErrorMessage}");

        // The template stays loaded, because players who enter later get a hint as well.
        if (template is null || Helpers is not { } helpers)
        {
            loader.Dispose();
            return Exit;
        }

        helpers.Show(template, offset.Value);
        helpers.Removed += loader.Dispose;
        return Exit;
    }

    /// <summary>The component of the present room that shows the hints. Null if the player is in no room.</summary>
    internal static ShowAvatarClickHelperBehaviour? Helpers =>
        CurrentMultiplayerChatRoom.Value?.AvatarNames.OrNull()?.GetOrAdd<ShowAvatarClickHelperBehaviour>();
}
