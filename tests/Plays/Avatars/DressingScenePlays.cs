using Engine;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Core;

namespace Plays.Avatars;

/// <summary>No button leads to these scenes yet.</summary>
public sealed class DressingScenePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void What_Anna_buys_in_the_clothes_shop_she_finds_in_the_dressing_room()
    {
        var anna = Enters(town.Shopper("Anna"), "ClothesShop");

        anna.TriesOn("tag_top", "top_dino").Clicks("Favorite").Clicks("RecolourBtn").Sees("Swatch").Clicks("Done").DoesNotSee("Swatch").Shows("scene-clothes-shop");
        anna.Clicks("BuyBtn").Finds(() => VyxAvatarModel.Active!.GetItemByType("top")!.InventoryId != null);
        anna.Clicks("Beauty").Sees("tag_hair").Clicks("Close Button").Sees("Say something nice").StandsIn();
        Assert.DoesNotContain("top_dino", anna.StoredOutfitOf(anna));

        Enters(anna, "DressingRoom").TriesOn("tag_top", "top_dino").DoesNotSee("Create Looks Button").Shows("scene-dressing-room");
        anna.Clicks("Done Button").Sees("Say something nice").StandsIn();
        Assert.Contains("top_dino", anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void The_looks_panel_opens_its_shop_and_takes_the_look_back_when_it_closes()
    {
        var anna = Enters(town.Registered("Anna"), "DressingRoom").Does(() =>
        {
            Managers.UIManager.CloseAll(keepPersistent: true);
            var looks = new SceneObject("Looks").AddComponent<DressingRoomLooks>();
            looks.Editor = new SceneObject("Editor").AddComponent<Editor>();
            looks.AvatarPreview = App.Scenes.Find<DressingRoomSkeletalAvatarPreview>()!;
            return Task.CompletedTask;
        });

        anna.Finds(() => !DressingRoomLooks.Instance!.SceneObject.ActiveSelf).Does(() =>
        {
            DressingRoomLooks.Instance!.Open();
            return Task.CompletedTask;
        });
        anna.Sees("tag_emote").Finds(() => !App.Scenes.Find<AvatarPreviewButton>()!.Enabled).Clicks("Close looks").DoesNotSee("tag_emote");
        anna.Finds(() => App.Scenes.Find<Editor>()!.Calls == "init hide panel show hide reset " && App.Scenes.Find<AvatarPreviewButton>()!.Enabled);
    }

    private static Player Enters(Player player, string scene) => player.Does(() =>
    {
        Managers.SceneManager.ChangeTo(scene, reloadIfSameAsCurrent: false);
        return Task.CompletedTask;
    }).Sees("tag_top").Finds(() => SkeletalAvatarPreview.Instance?.IsInitialized == true);

    private sealed class Editor : DressingRoomLooksEditor
    {
        public string Calls { get; private set; } = "";

        public override Task Init(SkeletalAvatarPreview avatarPreview) => Task.FromResult(Calls += "init ");

        public override void Show() => Calls += "show ";

        public override void Hide() => Calls += "hide ";

        public override void OnResetLook() => Calls += "reset ";

        public override void SetJokerPanel(LooksEditorJokerPanel panel) => Calls += "panel ";

        public override void OnDimensionsChanged(PixelSize screenSize)
        {
        }
    }
}
