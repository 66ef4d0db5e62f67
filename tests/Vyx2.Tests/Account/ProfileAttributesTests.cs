/*
 * Tests how VYX2ProfileAttributes turns the loose dictionary of a stored profile into typed values
 * and back again, and how AvatarGender translates the gender for other uses. Read builds the
 * attributes from a dictionary, and GenerateAdditionalData gives the dictionary that would be
 * saved. Comparing the two shows what survives a round trip and what is dropped.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.Tests.Account;

public sealed class ProfileAttributesTests : IDisposable
{
    /// <summary>
    /// The round trip compares this as text, so the order of the fields and forms such as 0.0 and
    /// -2.0 must come back unchanged.
    /// </summary>
    private const string Position = """{"position":{"x":1.5,"y":0.0,"z":-2.0},"roomType":"beach","loadMode":0,"direction":1,"roomsVersion":"42"}""";

    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void What_was_saved_is_read_and_saved_again_as_texts()
    {
        var stored = new Dictionary<string, object?>
        {
            ["DefaultMyHome"] = "home",
            ["Gender"] = "Boy",
            ["ChatRoomPositionData"] = Position,
            ["EquippedPet"] = """{"PetInventoryId":"dog","PetAnimation":"idle"}""",
            ["Mood"] = "happy",
            ["WelcomeVersion"] = "1",
            ["UnlockedFeatures"] = """{"RewardCenter":true,"GiftCenter":false}""",
        };

        var attributes = Read(stored);

        // HasWAYD is false because the dictionary has no entry for it, and WelcomeVersion "1" is
        // read as the number 1.
        Assert.Equal((true, false, "Boy", "happy", 1), (attributes.HasMyHome, attributes.HasWAYD, attributes.Gender, attributes.Mood, attributes.WelcomeVersion));
        // The stored direction 1 is read as Left.
        Assert.Equal((new Vector3(1.5f, 0f, -2f), AvatarDirection.Left), (attributes.ChatRoomPositionData!.Position, attributes.ChatRoomPositionData.Direction));
        Assert.Equal(("dog", true), (attributes.EquippedPet!.PetInventoryId, attributes.GetUnlockedFeatures().RewardCenter));
        Assert.Equal(stored, attributes.GenerateAdditionalData());
    }

    [Theory]
    [InlineData("ChatRoomPositionData", """{"roomType":"beach","roomsVersion":"41"}""")]
    [InlineData("ChatRoomPositionData", "somewhere")]
    [InlineData("EquippedPet", "a dog")]
    [InlineData("UnlockedFeatures", "[1]")]
    [InlineData("SomethingElse", "of another version")]
    [InlineData("WelcomeVersion", "many")]
    public void What_is_stale_or_cannot_be_read_is_as_good_as_absent(string key, string value)
    {
        var saved = Read(new() { [key] = value }).GenerateAdditionalData();
        // The expected dictionary is complete: the bad entry must not be written back, nor a key
        // that is unknown here. Mood and WelcomeVersion are written even when absent, as "default"
        // and "0", so "many" also ends as "0".
        Assert.Equal(new Dictionary<string, object?> { ["Mood"] = "default", ["WelcomeVersion"] = "0" }, saved);
    }

    [Fact]
    public void Genders_have_other_names_elsewhere()
    {
        // With no user data set the gender is null, yet both tags fall back to those of a girl.
        Assert.Equal((null, "61", "TAG_GIRL"), (AvatarGender.GetGender(), AvatarGender.ToShopTag(), AvatarGender.ToVipOfferTag()));
        MyProfile.Instance.SetUserData(Read(new() { ["Gender"] = "Boy" }));
        Assert.Equal(("Boy", "60", "TAG_BOY"), (AvatarGender.GetGender(), AvatarGender.ToShopTag(), AvatarGender.ToVipOfferTag()));
        // GetOpposite takes shop tags as well as names and answers in the same form: "60" gives
        // "61" and "Girl" gives "Boy". It heeds the case, so "boy" gives null.
        Assert.Equal(("61", "Boy", null), (AvatarGender.GetOpposite("60"), AvatarGender.GetOpposite("Girl"), AvatarGender.GetOpposite("boy")));
    }

    private static VYX2ProfileAttributes Read(Dictionary<string, object?> data) => new(new ProfileAttributes { AvatarId = "avatar", AdditionalData = data });
}
