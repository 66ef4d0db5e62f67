/*
 * Builds the camera rig of the clothes shop from a JSON template and checks which point it shows
 * after a category is chosen, after a drag and when the looks open. Choose publishes the category
 * click on the shared event bus; the switch controller in the rig reacts and the loop is stepped
 * until the view has moved. The checks then look for a known point at a known pixel.
 */
using System.Numerics;
using Engine;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace EndToEnd.Rooms;

public sealed class ClothesShopCameraTests : CameraFixture
{
    /// <summary>
    /// Names with # refer to objects by id. The first camera is at height 1 and the hair camera at
    /// 1.6, so looking straight ahead they centre UnitY and Head. keepTargetAtPos 0.25 puts the
    /// target at 0.25 x 1280 = 320 pixels across.
    /// </summary>
    private const string Stage = """
        { "id": "rig", "components": [
            { "type": "CameraRig", "fields": { "camera": "#eye" } },
            { "type": "CameraBoundsController", "fields": { "confinementModifier": "#box", "camera": "#eye", "vCamTransform": "#free",
              "cameraBoundsConfig": { "type": "CameraBoundsConfig", "fields": { "leftBound": -8, "rightBound": 8, "bottomBound": -4, "topBound": 6 } } } },
            { "type": "VYX2GestureZoomPanCamera", "fields": { "panType": "FlatCamera", "camera": "#eye", "vCamRB": "#free" } },
            { "type": "CameraFocusOffset", "fields": { "keepTargetAtPos": 0.25, "target": "#rig", "camera": "#eye" } },
            { "type": "ClothesshopCameraSwitchController", "fields": { "cameraFocusOffset": "#rig", "initialPosition": "#first", "userControllerCamera": "#free",
              "cameraController": "#rig", "cameraBoundsController": "#rig", "categoriesToCamRefs": { "tagIds": ["0", "54"], "values": ["#hair", "#hair"] } } }],
          "children": [
            { "id": "eye", "tag": "main camera", "components": [{ "type": "Camera", "fields": { "fieldOfView": 60 } }] },
            { "id": "box", "components": ["CameraConfinement", "CubeMeshModifier"] },
            { "id": "free", "components": [{ "type": "VirtualCamera", "fields": { "confinement": "#box" } }, "DampedBody"] },
            { "id": "first", "transform": { "position": [0, 1, -4] }, "components": [{ "type": "VirtualCamera", "fields": { "enabled": false } }] },
            { "transform": { "position": [0, 1.6, -1] }, "children": [{ "id": "hair", "components": [{ "type": "VirtualCamera", "fields": { "enabled": false } }] }] }] }
        """;

    private static readonly Vector3 Head = new(0f, 1.6f, 0f);

    [Fact]
    public void A_category_brings_its_part_into_view_until_the_player_drags_or_the_looks_open()
    {
        Template.Parse(Stage, "stage").Instantiate();
        // Tag 0 is mapped to the hair camera as well, yet with it in front the view stays on the
        // initial position.
        Choose("0", "54");
        AssertSeenAt(new Vector2(320f, 360f), Vector3.UnitY);

        // The first tag has no camera in the map, so the second one, 54, leads to the hair camera.
        Choose("hats", "54");
        AssertSeenAt(new Vector2(320f, 360f), Head);

        Drag(new Vector2(100f, 0f), frames: 10);
        Press(down: false);
        Wait(1);
        // The head moved 100 pixels with the pointer, from 320 to 420, and stays there for a
        // second after release.
        AssertSeenAt(new Vector2(420f, 360f), Head);

        EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksIsOpening));
        Drag(new Vector2(100f, 0f), frames: 10);
        Wait(1);
        // Opening the looks returns to the first position without the sideways offset, and the
        // drag that follows must no longer move the view.
        AssertSeenAt(Middle, Vector3.UnitY);
    }

    private static void Choose(params string[] tags)
    {
        // Gives a rig that was just instantiated five frames before the event is published.
        Wait(0.1);
        var category = new Category { Settings = new TagProviderSettings { TagIds = tags } };
        EventBus.Instance.Publish(new ClickMultiShopCategoryEvent(new ShopConfig { Categories = [category] }));
        Wait(1);
    }
}
