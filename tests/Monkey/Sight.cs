using System.Numerics;
using Engine;
using Engine.Testing;
using Engine.UI;
using Plays;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.UI;

namespace Monkey;

/// <summary>What an ape makes of the window. All of it runs inside his program.</summary>
internal static class Sight
{
    public static bool IsSignedIn => DataModels.Get<UserSession>().IsLoggedIn();

    /// <summary>He is in a room, and can click on much of it.</summary>
    public static bool IsInARoom =>
        CurrentMultiplayerChatRoom.Value is { IsActive: true } && !ChatRoomManager.Instance.IsJoining
        && ((float[])[0.2f, 0.4f, 0.5f, 0.6f, 0.8f]).Count(share => Aim.IsClearOfUI(App.Screen.Size * new Vector2(share, 0.5f))) >= 2;

    /// <summary>All that he could click; y counts downwards.</summary>
    public static (string Screen, string Path, float X, float Y, bool TakesText)[] Targets() =>
    [
        .. Aim.Clickables().Select(one =>
            (ScreenOf(one.Thing), Eye.PathOf(one.Thing), one.Place.X, App.Screen.Height - one.Place.Y, one.Thing.SceneObject.Get<InputField>() is not null)),
        .. App.Scenes.FindAll<RoomObject>().Where(thing => thing is RoomAvatar or { IsInteractive: true })
            .Select(thing => (thing.Name, Place: ScreenPoint.FromWorld(thing.GetBounds().Center, App.Stage.MainCamera)))
            .Where(thing => Aim.IsClearOfUI(thing.Place))
            .Select(thing => (CurrentMultiplayerChatRoom.Value?.CurrentRoomType ?? "room", thing.Name, thing.Place.X, App.Screen.Height - thing.Place.Y, false)),
    ];

    private static string ScreenOf(Transform thing) =>
        Eye.Ancestors(thing).SelectMany(at => at.SceneObject.Components).LastOrDefault(component => component is UILoadable or IOpenable) is { } screen
            ? screen.Name.Replace("(Clone)", "")
            : Eye.Ancestors(thing).Last().Name;
}
