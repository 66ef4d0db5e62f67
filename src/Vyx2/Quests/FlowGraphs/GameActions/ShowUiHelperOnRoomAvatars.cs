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
        if (await loader is not { } template)
            ServiceLocator.GetInstance<ILogIt>().LogError($"There is no helper {helperType.Value}: {loader.ErrorMessage}");
        else
            Helpers?.Show(template, offset.Value);
        return Exit;
    }

    /// <summary>Stands beside the name tags of the present room.</summary>
    internal static ShowAvatarClickHelperBehaviour? Helpers =>
        CurrentMultiplayerChatRoom.Value?.AvatarNames.OrNull()?.GetOrAdd<ShowAvatarClickHelperBehaviour>();
}
