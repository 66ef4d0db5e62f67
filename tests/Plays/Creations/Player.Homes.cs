using System.Numerics;
using Vyx2.Creations;
using Vyx2.Rooms;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Has reached the level that brings a home, and goes there by the world map.</summary>
    public Player MovesIn(string style)
    {
        town.Backend.RaiseTo(ProfileId, level: 4);
        return Sees("Level up!").Clicks("OK").DoesNotSee("Level up!").Finds(() => MyHomeLevelGatingController.MyProfileCanSelectFirstHome()).Clicks("World map").Clicks("My home").Clicks(style).Clicks("Move in");
    }

    /// <summary>Clicks a thing in the shop beside the home and waits until it stands there.</summary>
    public Player Places(string item)
    {
        // The choice of the first furniture shows the same things, and stays until they are paid.
        var count = Finds(() => MyHomeModeController.IsEditing).Ask(CountFurniture);
        return Clicks(item).Finds(() => CountFurniture() > count && CurrentMyHomeEditor.Value!.GetSelectedProp() != null, $"{item} in the home");
    }

    public Player SavesHome(string name) => Clicks("Save").Types(name, into: "A name for your home").Clicks("Publish");

    public Player StandsAtHome() =>
        Finds(() => CurrentMultiplayerChatRoom.Value is { IsActive: true, CurrentLoadMode: LoadMode.UGC } && !ChatRoomManager.Instance.IsJoining && MyHomeModeController.Instance is { CurrentMode: MyHomeModeController.ModeType.normal });

    public Player ClicksFurniture(string asset) => ClicksOn(asset, () => AimAtFurniture(asset));

    /// <summary>Waits until the home has come to rest and nothing covers the thing.</summary>
    public Player PointsAtFurniture(string asset) => PointsAt(asset, () => AimAtFurniture(asset));

    private static (Vector2? Place, string Hindrance) AimAtFurniture(string asset)
    {
        if (RoomViewer.Instance?.GetAllProps().Find(prop => prop.Model!.AssetName == asset) is not { } furniture)
            return (null, "it is not in the home");

        var place = Aim.MiddleOfProp(furniture.Id);
        return Aim.IsClearOfUI(place) ? (place, "") : (null, "it is covered or outside the window");
    }

    private static int CountFurniture() => ((MyHomeViewer)RoomViewer.Instance!).GetModel<RoomModel>()!.Elements!.Count;
}
