using Engine.Drawing;
using Engine.UI;
using Zephra.Social;

namespace Zephra.Tests.UI;

public sealed class SnapshotTests : ScreenFixture
{
    private readonly RawImage picture;
    private readonly AvatarSnapshot snapshot;
    private readonly Texture anna = new(200, 100);
    private readonly Texture nobody = new(50, 50);

    public SnapshotTests()
    {
        WriteContent("config/UIConfig.json", """{ "type": "UIConfig", "fields": { "AvatarSnapshotFallback": "nobody" } }""");
        WriteContent("config/Other.json", """{ "type": "GameConfig", "fields": { "uiConfig": "config/UIConfig" } }""");
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Other");
        Assets.Assets["snapshot_anna"] = anna;
        Assets.Assets["nobody"] = new Sprite(nobody);
        var row = Template.Parse("""
            { "name": "Row", "rect": "center 300", "components": [{ "type": "AvatarSnapshot", "fields": { "image": "#picture" } }],
              "children": [{ "name": "Picture", "id": "picture", "rect": "center 10", "components": ["RawImage"] }] }
            """, "row").Instantiate();
        snapshot = row.Get<AvatarSnapshot>()!;
        picture = row.Transform.Children[0].SceneObject.Get<RawImage>()!;
    }

    [Fact]
    public void A_face_fits_whole_into_its_frame_and_a_player_without_one_gets_the_stand_in()
    {
        snapshot.Show((null, "anna"));
        Assert.Same(anna, picture.Texture);
        // The picture of 200 by 100 grows by 300 / 200 = 1.5 to fill the width of the row, so it
        // becomes 300 by 150. The 10 in the template is only its starting size.
        Assert.Equal(new System.Numerics.Vector2(300f, 150f), picture.RectTransform.Size);

        snapshot.Clear();
        Assert.False(picture.Enabled);
        snapshot.Show(new Profile("1"));
        Assert.Same(nobody, picture.Texture);
        Assert.True(picture.Enabled);
    }

    [Fact]
    public void A_row_that_is_used_again_never_shows_the_player_before()
    {
        Assets.IsSlow = true;
        snapshot.Show((null, "anna"));
        snapshot.Show((null, AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE));
        Assets.Deliver();
        Assert.Same(nobody, picture.Texture);

        // There is no asset for this key, so this load fails before the row goes back to Anna.
        snapshot.Show((null, "nobody-yet"));
        Assets.Deliver();
        snapshot.Show((null, "anna"));
        Assets.Deliver();
        Assert.Same(anna, picture.Texture);
        Assert.Equal(["snapshot_anna"], Assets.InUse);
    }
}
