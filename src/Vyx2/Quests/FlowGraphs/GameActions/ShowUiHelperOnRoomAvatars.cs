using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Points at all players in the room who are no friends yet.</summary>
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

        // Whoever comes later gets one too.
        if (template is null || Helpers is not { } helpers)
        {
            loader.Dispose();
            return Exit;
        }

        helpers.Show(template, offset.Value);
        helpers.Removed += loader.Dispose;
        return Exit;
    }

    /// <summary>Stands beside the name tags of the present room.</summary>
    internal static ShowAvatarClickHelperBehaviour? Helpers =>
        CurrentMultiplayerChatRoom.Value?.AvatarNames.OrNull()?.GetOrAdd<ShowAvatarClickHelperBehaviour>();
}
