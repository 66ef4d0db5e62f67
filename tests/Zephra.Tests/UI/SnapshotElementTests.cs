/*
 * Checks the picture elements of a screen as rows are reused: the last request has to win, and
 * pictures that are no longer shown have to be released. Setting Assets.IsSlow holds loads back
 * until Deliver, which lets a test pile up several requests for one element. Assets.InUse then
 * shows which keys are still held. The creations also need an answer from a server, which one test
 * gives by hand through FakeServers.
 */
using Engine.Drawing;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Zephra.Tests.UI;

public sealed class SnapshotElementTests : ScreenFixture
{
    [Fact]
    public void A_reused_row_never_shows_the_player_before()
    {
        var (mia, tom) = (Player("mia"), Player("tom"));
        Write("screen", """{ "id": "screen", "children": [{ "type": "avatar-snapshot", "instance-id": "avatar", "snapshot-type": 1 }] }""");
        var avatar = Open("screen").GetComponentById<AvatarSnapshotUI>("avatar")!;
        Assets.IsSlow = true;

        avatar.Show(mia);
        // Asking for the same player again while the first load is pending must not take a second
        // hold on the picture, hence the single key below.
        avatar.Show(mia);
        Assert.Single(Assets.InUse, key => key == "snapshot_mia face");
        Assert.True(avatar.Spinner.Visible);
        // Both pictures are now on their way and are delivered together. Tom's has to be shown,
        // and Mia's has to be let go although it arrived too.
        avatar.Show(tom);
        Assets.Deliver();
        Script.RunFrames();

        Assert.Equal("tom", avatar.Image.Texture?.Name);
        Assert.False(avatar.Spinner.Visible);
        Assert.DoesNotContain("snapshot_mia face", Assets.InUse);

        avatar.Clean();
        Assert.False(avatar.Loaded);
        Assert.DoesNotContain("snapshot_tom face", Assets.InUse);
    }

    [Fact]
    public void A_thing_without_a_picture_shows_the_one_for_missing_things()
    {
        var missing = new Sprite(new Texture(4, 2));
        Assets.Assets["zep_missing_content_sprite"] = missing;
        Assets.Assets["boots"] = new Sprite(new Texture(2, 2));
        Write("screen", """{ "id": "screen", "children": [{ "type": "game-content-snapshot", "instance-id": "thing", "width": 100, "height": 100 }] }""");
        var thing = Open("screen").GetComponentById<GameContentSnapshotUI>("thing")!;

        thing.Show("nothing");
        Script.RunFrames();
        Assert.True(missing.Texture == thing.Image.Texture);
        // The 4 by 2 picture is scaled to fit the frame of 100 by 100 without distortion: 100 / 4
        // = 25 is the smaller factor, which gives 100 by 50.
        Assert.Equal(new System.Numerics.Vector2(100f, 50f), thing.Image.RectTransform.Size);

        thing.Show("boots");
        Script.RunFrames();
        // Once the boots are shown, the picture for missing things is no longer held.
        Assert.Equal(["boots"], Assets.InUse.Where(key => key is "boots" or "zep_missing_content_sprite"));
    }

    [Fact]
    public void A_creation_that_cannot_be_had_shows_the_picture_for_missing_ones()
    {
        var missing = new Sprite(new Texture(2, 2));
        Assets.Assets["zep_missing_content_sprite"] = missing;
        Write("screen", """{ "id": "screen", "children": [{ "type": "content-snapshot", "instance-id": "creation" }] }""");
        var creation = Open("screen").GetComponentById<ContentSnapshotUI>("creation")!;

        // This test adds no UgcService, so the lookup yields no picture and the element has to
        // settle on the one for missing content.
        creation.Show("nobody's");
        Script.RunFrames();

        Assert.True(missing.Texture == creation.Image.Texture);
        Assert.False(creation.Spinner.Visible);
    }

    [Fact]
    public void A_reused_row_never_shows_the_creation_before_nor_the_picture_for_a_missing_one()
    {
        var servers = FakeServers.Install();
        Environments.Install();
        Environments.Discover("profilegeneratedcontent");
        // The session gets a token that does not run out, so that requests can be sent without
        // signing in first.
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", ExpiresAt = DateTime.MaxValue };
        Services.Instance.Add(new UgcService());
        foreach (var name in (string[])["first", "second"])
            Assets.Assets["snapshot_" + name] = new Texture(2, 2) { Name = name };
        Assets.Assets["zep_missing_content_sprite"] = new Sprite(new Texture(2, 2));
        Write("screen", """{ "id": "screen", "children": [{ "type": "content-snapshot", "instance-id": "creation" }] }""");
        var creation = Open("screen").GetComponentById<ContentSnapshotUI>("creation")!;
        Assets.IsSlow = true;

        Show("first", 200);
        Show("nothing", 404);
        Show("second", 200);
        Assets.Deliver();
        Script.RunFrames();
        Assert.Equal("second", creation.Image.Texture?.Name);
        Assert.False(creation.Spinner.Visible);
        Assert.Empty(Reported.Exceptions);

        creation.Clean();
        Assert.DoesNotContain(Assets.InUse, key => key.StartsWith("snapshot") || key == "zep_missing_content_sprite");

        void Show(string id, int status)
        {
            creation.Show(id);
            Script.RunFrames();
            // Answers the newest request, so a frame has to run first for it to be sent. The body
            // names a snapshot even with status 404, so the status alone marks the creation as
            // missing.
            servers.Sent[^1].Answer(status, $$"""{ "resourceUris": [{ "type": "snapshot", "id": "{{id}}" }] }""");
            Script.RunFrames(2);
        }
    }

    private Profile Player(string name)
    {
        // Only the face has an asset; the body path leads to nothing. The texture carries the
        // player's name, by which the test recognises whose picture is shown.
        Assets.Assets[$"snapshot_{name} face"] = new Texture(2, 2) { Name = name };
        return new Profile(name) { SnapshotFaceResourcePath = name + " face", SnapshotFullResourcePath = name + " body" };
    }
}
