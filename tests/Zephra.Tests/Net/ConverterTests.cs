/*
 * Checks the text and binary forms in which data enters and leaves the runtime: profiles, creation
 * records, uploads, digests, settings and encrypted texts. Most tests pass a literal to a static
 * converter and compare the whole result, often together with what RecordingLog has collected.
 * Each test has its own Runtime, which Dispose ends. Game settings and encryption keys are set
 * through static calls, so a test that needs them sets them before the call that it checks.
 */
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Social;

namespace Zephra.Tests.Net;

public sealed class ConverterTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void An_answer_changes_only_what_it_mentions_of_the_shared_profile()
    {
        var profiles = ProfileServiceDataConverter.ParseList(
            "[{\"id\":\"1\",\"login\":\"L\",\"name\":\"Ann\",\"culture\":\"en-GB\",\"created\":\"2031-07-01T10:00:00+02:00\",\"latestLogins\":[{\"game\":\"g\"}]},{\"name\":\"Nobody\"}]")!;
        // The entry named "Nobody" has no id and is dropped, so the list holds one profile, not
        // two.
        var ann = Assert.Single(profiles);
        // Id "1" is known by now, so the same object comes back with a new name. The id and name
        // are accepted here under other member names than in the list above.
        Assert.Same(ann, ProfileServiceDataConverter.Parse("{\"profileId\":\"1\",\"profileName\":\"Anna\"}"));

        // "GB" is the region part of the culture "en-GB", and the active game comes from the entry
        // in latestLogins.
        Assert.Equal(("L", "Anna", "GB", "g", true), (ann.Login, ann.Name, ann.Country, ann.ActiveGameId, ann.Initialized));
        // 10:00 at an offset of +02:00 is 08:00 in UTC.
        Assert.Equal(new DateTime(2031, 7, 1, 8, 0, 0, DateTimeKind.Utc), ann.Created);
        Assert.Null(ProfileServiceDataConverter.Parse("[]"));
        Assert.Null(ProfileServiceDataConverter.ParseList(""));
        // The log is compared in full and in order. Three inputs were turned down but two messages
        // are expected, so at least one of them is rejected silently.
        Assert.Equal(["Trying to parse profile without an id!", "Profile::Parse - Corrupted Data, not possible to parse the profile"], log.Errors);
    }

    [Fact]
    public void Bodies_and_digests_have_the_form_that_the_backend_checks()
    {
        Environments.Install();

        // The comparison is by text, so the order and the mixed casing of the members count as
        // well as their values.
        Assert.Equal(
            "{\"activate\":true,\"CurrentAvatar\":\"not null or empty\",\"name\":\"Ann\",\"login\":\"L1\"}",
            ProfileServiceDataConverter.SerializeProfileUpdate(activate: true, "Ann", "L1"));
        Assert.Equal("{}", CollectsHelper.CreateItemMetadata(null));
        Assert.Equal("f7bc83f430538424b13298e6aa6fb143ef4d59a14946175997479dbc2d1a3cd8",
            CalcHMACSHA256Hash.HmacSha256Digest("The quick brown fox jumps over the lazy dog", "key"));
        Assert.Equal("3thNnmggU2ex3L5XXeMNfxf8Wl8STcVZTxscSFEKSxa0=", PgcServiceDataConverter.GenerateSignatureFromBson([]));
    }

    [Fact]
    public void A_setting_that_nobody_has_made_is_no_failure()
    {
        var settings = new RuntimeConfig([]);

        // With no settings at all, each getter returns the default it was given, and the lookup
        // must not log an exception on the way.
        Assert.Equal((true, 3, "blue"), (settings.GetBool("isOn", true), settings.GetInt("days", 3), settings.GetString("colour", "blue")));
        Assert.Empty(log.Exceptions);
    }

    [Fact]
    public void Creations_are_read_as_a_list_and_written_with_all_that_the_store_asks_for()
    {
        // The 5 is no object and is skipped; its neighbours keep their order.
        Assert.Equal(["1", "2"], UgcServiceDataConverter.DeserializeUgcItemList("[{\"id\":\"1\"},5,{\"id\":\"2\"}]").Select(item => item.Id));
        // An object in place of the list gives an empty list, not null, so the result can be
        // enumerated without a check.
        Assert.Empty(UgcServiceDataConverter.DeserializeUgcItemList("{}"));
        Assert.Equal(
            "{\"data\":\"d\",\"participantids\":[\"a\"],\"privacystatus\":\"Public\",\"snapshot\":\"s\",\"title\":\"t\",\"type\":\"Looks\"}",
            UgcServiceDataConverter.SerializeCreateUgcItemRequest(new CreateUgcItemRequest
            {
                Data = "d", ParticipantIds = ["a"], PrivacyStatus = PrivacyStatus.Public, Snapshot = "s", Title = "t", Type = "Looks",
            }));
    }

    [Fact]
    public void The_last_function_that_fits_converts()
    {
        var converter = new ModelConverter();
        converter.RegisterConverterObj(value => $"first {value}");
        converter.RegisterConverterObj(value => $"last {value}");
        converter.RegisterConverterObj(_ => 5);

        // Both string functions fit string, and the later one wins. The function registered last
        // returns an int, so it is passed over for string. Nothing gives a long, so the result is
        // the default 0 and no exception.
        Assert.Equal(("last a", 5, 0L), (converter.Convert<string>("a"), converter.Convert<int>("a"), converter.Convert<long>("a")));
    }

    [Fact]
    public void A_creations_record_is_read()
    {
        var item = UgcServiceDataConverter.DeserializeUgcItem(
            "{\"id\":\"1\",\"privacystatus\":\"Public\",\"complexity\":2,\"participantids\":[\"a\"],\"resources\":[{\"id\":\"r\",\"type\":\"snapshot\"}]}")!;

        // The record has no date, which leaves AddedDate at its default.
        Assert.Equal(("1", PrivacyStatus.Public, 2f, default(DateTime)), (item.Id, item.PrivacyStatus, item.Complexity, item.AddedDate));
        Assert.Equal(("a", "snapshot"), (item.ParticipantIds!.Single(), item.Resources!.Single().Type));
        // Names of the enum are matched with their case: "public" is not recognised and ends as
        // Private, so an unexpected spelling hides a creation instead of showing it.
        Assert.Equal(PrivacyStatus.Private, UgcServiceDataConverter.DeserializeUgcItem("{\"privacystatus\":\"public\"}")!.PrivacyStatus);
        Assert.Null(UgcServiceDataConverter.DeserializeUgcItem("[]"));
        // A member of the wrong type throws, while a wrong outermost value only gives null;
        // callers meet both outcomes.
        Assert.Throws<InvalidCastException>(() => UgcServiceDataConverter.DeserializeUgcItem("{\"title\":1}"));
    }

    [Fact]
    public void An_upload_names_its_members_in_the_order_that_was_agreed()
    {
        var upload = new PgcUploadingBase { Title = "Home", Resources = [new([1, 2], "png", "snapshot")] };

        var sent = PgcServiceDataConverter.SerializeCreateUgcRequest(upload)!.BsonConvert<Dictionary<string, object?>>()!;

        // Reading the bytes back into a dictionary shows the written order, as a dictionary that
        // is only added to lists its keys in that order. Members that the test left unset are
        // written too.
        Assert.Equal(["Resources", "DefaultSnapshotType", "ParticipantIds", "PrivacyStatus", "Title", "Type"], sent.Keys);
        // The date stays the text that was received and is not turned into a DateTime.
        Assert.Equal("2031-07-01T10:00:00Z", PgcServiceDataConverter.DeserializeGetUgcRequest("{\"addedDate\":\"2031-07-01T10:00:00Z\"}")!.AddedDate);
    }

    [Fact]
    public void Encrypted_texts_survive_roads_that_turn_plus_signs_into_blanks()
    {
        // This has to come before the keys are set, because it needs a state without any.
        Assert.Throws<InvalidOperationException>(() => Encryption.Encrypt("a"));
        Encryption.SetEncryptionKeys(Convert.ToBase64String(new byte[32]), Convert.ToBase64String(new byte[16]));

        var texts = Enumerable.Range(0, 20).Select(number => $"setting {number} ä").ToArray();
        var encrypted = texts.Select(Encryption.Encrypt).ToArray();

        // Guards the next check: without a plus sign in at least one text, the replacement would
        // change nothing and prove nothing. Twenty texts make one very likely.
        Assert.Contains(encrypted, text => text.Contains('+'));
        // Base64 has no blank among its characters, so a blank can be read back as a plus sign
        // without doubt.
        Assert.Equal(texts, encrypted.Select(text => Encryption.Decrypt(text.Replace('+', ' '))));
        Assert.Throws<ArgumentException>(() => Encryption.Decrypt(""));
    }

    [Fact]
    public void Settings_that_cannot_be_decrypted_count_as_none_but_a_key_that_is_no_key_is_refused()
    {
        Environments.Install();
        Environments.Discover("zephra-resources");
        Encryption.SetEncryptionKeys(Convert.ToBase64String(new byte[32]), Convert.ToBase64String(new byte[16]));
        // Answers are used in the order of the requests. The second is well-formed Base64 that
        // Encrypt did not make, so the failure comes while decrypting and not while decoding.
        FakeServers.Install().Answer(200, "latest").Answer(200, Convert.ToBase64String(new byte[48]));

        Assert.Empty(Finish(new ZephraConfigLoader().Load()));
        Assert.Single(log.Exceptions);
        // A malformed key throws to the caller at once, unlike the unreadable settings above,
        // which are only logged.
        Assert.Throws<FormatException>(() => Encryption.SetEncryptionKeys("?", ""));
    }
}
