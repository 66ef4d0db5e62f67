using System.Globalization;
using Newtonsoft.Json;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>The data of a player that is the same on every machine on which he plays. Changes stay on this machine until they are saved.</summary>
public sealed class VYX2ProfileAttributes : ProfileAttributes
{
    private const string DefaultMood = "default";

    private UnlockedFeatures? unlockedFeatures;

    public VYX2ProfileAttributes(ProfileAttributes source)
    {
        AvatarId = source.AvatarId;
        ProfileId = source.ProfileId;
        AdditionalData = source.AdditionalData;
        SnapshotUrl = source.SnapshotUrl;
        DefaultMyHome = Get<string?>("DefaultMyHome", null);
        WAYD = Get<string?>("WAYD", null);
        Gender = Get<string?>("Gender", null);
        ProfilePopupCustomization = Get<string?>("ProfilePopupCustomization", null);
        Mood = Get("Mood", DefaultMood) ?? DefaultMood;
        WelcomeVersion = Get("WelcomeVersion", 0);
        CelebratedLevel = Get("CelebratedLevel", 0);
        EquippedPet = Parse<EquippedPet>("EquippedPet");
        unlockedFeatures = Parse<UnlockedFeatures>("UnlockedFeatures");
        if (Parse<ChatRoomPositionData>("ChatRoomPositionData") is { } position && position.RoomsVersion == DataModels.Get<RemoteConfigData>().RoomVersion)
            ChatRoomPositionData = position;
    }

    /// <summary>The id of the creation that is the player's home.</summary>
    public string? DefaultMyHome { get; private set; }

    public bool HasMyHome => !string.IsNullOrEmpty(DefaultMyHome);

    /// <summary>The id of the creation that shows what the player is doing at the moment (his status).</summary>
    public string? WAYD { get; private set; }

    public bool HasWAYD => !string.IsNullOrEmpty(WAYD);

    /// <summary>"Boy" or "Girl".</summary>
    public string? Gender { get; private set; }

    public bool HasGender => !string.IsNullOrEmpty(Gender);

    /// <summary>The id of the creation that decides how the player's profile popup looks.</summary>
    public string? ProfilePopupCustomization { get; private set; }

    public bool HasCustomizedProfile => !string.IsNullOrEmpty(ProfilePopupCustomization);

    /// <summary>The player's last place in a room. Null if none was saved, or if the rooms have changed since then.</summary>
    public ChatRoomPositionData? ChatRoomPositionData { get; private set; }

    public bool HasChatRoomPositionData => ChatRoomPositionData is not null;

    public string Mood { get; private set; }

    /// <summary>The version of the last welcome popup that the player has seen.</summary>
    public int WelcomeVersion { get; private set; }

    /// <summary>The last level for which the player was congratulated; 0 if that is not known.</summary>
    public int CelebratedLevel { get; set; }

    public EquippedPet? EquippedPet { get; set; }

    public void SetDefaultMyHome(string? creationId) => DefaultMyHome = creationId;

    public void SetWAYD(string? creationId) => WAYD = creationId;

    public void SetProfilePopupCustomization(string? creationId) => ProfilePopupCustomization = creationId;

    public void SetGender(string? gender) => Gender = string.IsNullOrEmpty(gender) ? Gender : gender;

    public void SetMood(string? mood) => Mood = string.IsNullOrEmpty(mood) ? Mood : mood;

    /// <summary>Gives false if the player already had this version.</summary>
    public bool SetWelcomeVersion(int version)
    {
        if (version == WelcomeVersion)
            return false;

        WelcomeVersion = version;
        return true;
    }

    public void SetChatroomPositionData(ChatRoomPositionData? position) => ChatRoomPositionData = position ?? ChatRoomPositionData;

    public void ResetRoomPosition() => ChatRoomPositionData = null;

    public UnlockedFeatures GetUnlockedFeatures() => unlockedFeatures ??= new UnlockedFeatures();

    /// <summary>Gives the attributes as the service stores them, with every value as a text.</summary>
    public Dictionary<string, object?> GenerateAdditionalData()
    {
        var data = AdditionalData = [];
        Add("DefaultMyHome", DefaultMyHome);
        Add("WAYD", WAYD);
        Add("Gender", Gender);
        Add("ChatRoomPositionData", Write(ChatRoomPositionData));
        Add("ProfilePopupCustomization", ProfilePopupCustomization);
        Add("EquippedPet", Write(EquippedPet));
        Add("Mood", Mood);
        Add("WelcomeVersion", WelcomeVersion.ToString(CultureInfo.InvariantCulture));
        Add("CelebratedLevel", CelebratedLevel > 0 ? CelebratedLevel.ToString(CultureInfo.InvariantCulture) : null);
        Add("UnlockedFeatures", Write(unlockedFeatures));
        return data;

        void Add(string key, string? value)
        {
            if (!string.IsNullOrEmpty(value))
                data[key] = value;
        }
    }

    private static string? Write(object? record) => record is null ? null : JsonConvert.SerializeObject(record);

    private T? Get<T>(string key, T defaultValue)
    {
        var value = defaultValue;
        AdditionalData?.TryGetTypedValue(key, out value, defaultValue);
        return value;
    }

    /// <summary>Gives null for a value that cannot be read, because damaged data must not make the whole profile unusable.</summary>
    private T? Parse<T>(string key)
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(Get<string?>(key, null) ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
