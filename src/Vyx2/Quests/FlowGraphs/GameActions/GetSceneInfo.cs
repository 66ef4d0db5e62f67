/*
 * Works out the kind of scene from the last viewer each time an output is read, so nothing is
 * stored and no flow has to pass through the unit.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.MiniGames;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Provides the kind of scene that the player is in, and a condition for each kind, such as "IsMyHome".</summary>
public sealed class GetSceneInfo : Unit
{
    public GetSceneInfo()
    {
        AddValueOutput("ContextType", static () => ContextType);
        foreach (var type in Enum.GetValues<SceneContextType>())
            AddValueOutput($"Is{type}", () => ContextType == type);
    }

    private static SceneContextType ContextType
    {
        get
        {
            var scene = DataModels.Get<SceneData>();
            // Without a known owner the home counts as Home, even if the player's profile is
            // missing too.
            return scene.LastViewer.OrNull() switch
            {
                MyHomeViewer => CurrentMyHomeProfile.Value?.Id is { } owner && owner == Current.Profile?.Id ? SceneContextType.MyHome : SceneContextType.Home,
                RoomViewer => SceneContextType.ChatRoom,
                ArtBookViewer => SceneContextType.Editor,
                DressingRoomLooksViewer => SceneContextType.DressingRoom,
                _ => MiniGameHelper.IsPlayingAnyMiniGame() ? SceneContextType.MiniGame : SceneContextType.Unknown,
            };
        }
    }
}
