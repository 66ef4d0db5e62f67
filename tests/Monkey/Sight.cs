using System.Numerics;
using Engine;
using Engine.Testing;
using Engine.UI;
using Plays;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;

namespace Monkey;

/// <summary>What an ape makes of the window. All of it runs inside his program.</summary>
internal static class Sight
{
    public static bool IsSignedIn => DataModels.Get<UserSession>().IsLoggedIn();

    /// <summary>He stands where avatars are chosen, as the guest that he already is.</summary>
    public static bool LacksAnAvatar => IsSignedIn && CurrentLoginFlowController.Value is { HasOpened: true };

    /// <summary>He is in a room, and can click on much of it.</summary>
    public static bool IsInARoom =>
        StandsInARoom && ((float[])[0.2f, 0.4f, 0.5f, 0.6f, 0.8f]).Count(share => Aim.IsClearOfUI(App.Screen.Size * new Vector2(share, 0.5f))) >= 2;

    /// <summary>Whatever may cover it.</summary>
    public static bool StandsInARoom => CurrentMultiplayerChatRoom.Value is { IsActive: true } && !ChatRoomManager.Instance.IsJoining;

    /// <summary>In an editor, outside the rooms.</summary>
    public static bool IsAtUnsavedWork => MyHomeModeController.IsEditing || App.Scenes.FindAll<UGCElementsEditor>().Any();

    /// <summary>A home that has changed its style can only be left by saving it, which takes more right clicks in a row than he comes by.</summary>
    public static bool MustSaveHisHome => MyHomeModeController.IsEditing && App.Scenes.FindAll<Button>().Any(button => button is { Name: "Back", IsInteractable: false });

    /// <summary>False where the way back into a lost room came first.</summary>
    public static async Task<bool> GoElsewhere()
    {
        try
        {
            return await ChatRoomManager.Instance.RequestRoom(LastChatRoomRequest.Value?.ResourceName == "basic_plaza" ? "basic_beach" : "basic_plaza", default);
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            return false;
        }
    }

    /// <summary>No player can go like this without being asked, so what he has not saved is given up first.</summary>
    public static Task<bool> GiveUpHomeAndGoElsewhere()
    {
        CurrentMyHomeEditor.Value!.EndWork();
        Managers.LocalStorageManager.DeleteByProfile(DataModels.Get<UserSession>().Id!, UGCTypeStrings.MyHome);
        return GoElsewhere();
    }

    /// <summary>A prop that comes or goes with a season or festival, and that should not be as it is.</summary>
    /// <param name="switches">The backend's, as " name:True " or " name:False ".</param>
    public static string? FindOldProp(string switches) => RoomViewer.Instance!.GetAllProps()
        .Find(prop => prop.Model is { ConfigValue: { Length: > 0 } key } model && switches.Contains($" {key}:{prop.SceneObject.ActiveSelf == model.HideIfOn} ", StringComparison.Ordinal))?.Name;

    /// <summary>One of which the service tells another progress than the program.</summary>
    public static async Task<string?> FindOldGoal()
    {
        await QuestsDatabase.GetOnlineQuestProgress(default);
        var records = (await new GetAllQuestsRequest().TrySend(default))?.Quests ?? [];
        return records.SelectMany(record => record.Children.Prepend(record))
            .FirstOrDefault(record => !QuestsDatabase.TryGetOnlineQuestData(record.DefinitionId, out var known) || known.Progress != record.Progress)?.DefinitionId;
    }

    /// <summary>Something that he can click, most likely of a kind that he has seldom tried; y counts downwards.</summary>
    /// <param name="tries">How often he has clicked each path. Twenty cells of one grid count as much as one button.</param>
    public static (string Screen, string Path, float X, float Y, bool TakesText)? Choose(IReadOnlyDictionary<string, int> tries, string forbidden, Random chance)
    {
        var props = App.Scenes.FindAll<RoomObject>().Where(thing => thing is RoomAvatar or { IsInteractive: true });
        var kinds = Aim.ClickTakers().Where(thing => thing is RectTransform).Concat<Component>(props)
            .GroupBy(thing => thing is RoomObject ? thing.Name : Eye.PathOf(thing.Transform))
            .Where(kind => !kind.Key.EndsWith(forbidden, StringComparison.Ordinal))
            .OrderBy(kind => -Math.Log(1 - chance.NextDouble()) * Math.Pow(1 + tries.GetValueOrDefault(kind.Key), 2));
        foreach (var kind in kinds)
        {
            foreach (var thing in kind.OrderBy(_ => chance.Next()))
            {
                if (PlaceOf(thing) is { } place)
                    return (ScreenOf(thing), kind.Key, place.X, App.Screen.Height - place.Y, thing.SceneObject.Get<InputField>() is not null);
            }
        }

        return null;
    }

    private static Vector2? PlaceOf(Component thing)
    {
        if (thing is not RoomObject prop)
            return Aim.PlaceOf(thing);

        var place = ScreenPoint.FromWorld(prop.GetBounds().Center, App.Stage.MainCamera);
        return Aim.IsClearOfUI(place) ? place : null;
    }

    /// <summary>What hangs directly in a layer of the window.</summary>
    private static string ScreenOf(Component thing)
    {
        if (thing is RoomObject)
            return CurrentMultiplayerChatRoom.Value?.CurrentRoomType ?? "a room";

        var above = Eye.Ancestors(thing.Transform).ToList();
        var layer = above.FindIndex(at => at.Name.StartsWith("Layer - ", StringComparison.Ordinal) || at.Name.EndsWith(" - Viewport", StringComparison.Ordinal));
        return above[layer > 0 ? layer - 1 : above.Count - 1].Name.Replace("(Clone)", "");
    }
}
