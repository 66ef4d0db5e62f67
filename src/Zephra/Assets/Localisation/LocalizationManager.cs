using System.Globalization;
using ContentFormat;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Holds all texts of the player's language. What it lacks reads as its key.</summary>
public sealed class LocalizationManager : ILocalizationManager
{
    public const string VIP_CURRENCY_FORMAT = "N0";

    private const string FrameworkPrefix = "zephra";
    private const string LastLanguageKey = "LastLanguage";

    private AssetLoaderGroup loaders = new();
    private bool isLoaded;
    private string? formattingCultureName;
    private CultureInfo? formattingCulture;

    /// <summary>Like the next, tells of every load that ends.</summary>
    public event Action? OnSuccess;

    public event Action? OnFailed;

    /// <summary>All texts may read differently now.</summary>
    public event Action? Changed;

    public LocalizationLanguage Language { get; } = new();

    public IReadOnlyDictionary<string, string> KeyToValue { get; private set; } = new Dictionary<string, string>();

    public CultureInfo DefaultDateCulture { get; } = CultureInfo.GetCultureInfo("en-US");

    /// <summary>That of the player's country.</summary>
    public CultureInfo FormattingCulture
    {
        get
        {
            var country = Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>() ?? CountryModel.Countries[0];
            if (formattingCulture is null || formattingCultureName != country.Culture)
                (formattingCultureName, formattingCulture) = (country.Culture, CultureInfo.GetCultureInfo(country.Culture));
            return formattingCulture;
        }

        set => formattingCulture = value;
    }

    public void Initialize()
    {
    }

    public void LoadInitialLanguage(Action? onSuccess = null, Action? onFailed = null) =>
        LoadLanguage(Language.SelectedLanguage, onSuccess, onFailed);

    /// <summary>Loads the language of a country; English where the country has none of its own.</summary>
    public void LoadFlagLanguage(CountryModel countryModel) =>
        LoadLanguage(Language.GetLanguageByCountry(countryModel.Region.ToLowerInvariant()));

    /// <summary>The present texts stay until all of the new ones are there. The callbacks also hear of later loads.</summary>
    public void LoadLanguage(string language, Action? onSuccess = null, Action? onFailed = null)
    {
        if (isLoaded && language == Language.SelectedLanguage)
        {
            onSuccess?.Invoke();
            return;
        }

        isLoaded = false;
        Language.SelectedLanguage = language;
        OnSuccess += onSuccess;
        OnFailed += onFailed;

        // A load that still runs is given up.
        loaders.Clear();
        loaders = new AssetLoaderGroup();
        loaders.Add(Managers.AssetManager.LoadAssetAsync<TextAsset>($"{FrameworkPrefix}_{language}"));
        if (GameConfig.Instance.LocalizationGamePrefix is { } prefix && !string.IsNullOrWhiteSpace(prefix))
            loaders.Add(Managers.AssetManager.LoadAssetAsync<TextAsset>($"{prefix}_{language}"));
        loaders.Completed += HandleLoaded;
    }

    /// <summary>For a player whose texts cannot be loaded: takes those of a folder of the program, in his language of last time or else the system's.</summary>
    public void UseTextsOfProgram(string folder)
    {
        if (KeyToValue.Count > 0)
            return;

        if (App.Settings.GetText(LastLanguageKey) is { Length: > 0 } last)
            Language.SelectedLanguage = last;
        else
            Language.SetLanguageByOperatingSystem();
        var file = App.Resources.Find<string>($"{folder}/{Language.SelectedLanguage}") ?? App.Resources.Load<string>($"{folder}/{LocalizationLanguage.DEFAULT_LANGUAGE}");
        KeyToValue = JsonConvert.DeserializeObject<Dictionary<string, Dictionary<string, string>>>(file)!.Values
            .SelectMany(section => section).ToDictionary();
    }

    public bool TryTranslate(string key, out string value)
    {
        var text = string.IsNullOrWhiteSpace(key) ? null : KeyToValue.GetValueOrDefault(key);
        value = text ?? key;
        return text is not null;
    }

    public bool TryTranslate(string key, object?[]? arguments, out string value) =>
        TryTranslate(key, out value) && (arguments is not { Length: > 0 } || TryFormat(ref value, arguments));

    public string Translate(string key, object?[]? arguments = null)
    {
        TryTranslate(key, arguments, out var value);
        return value;
    }

    /// <summary>A text whose places do not fit the arguments stays as it is.</summary>
    internal static bool TryFormat(ref string text, object?[] arguments)
    {
        try
        {
            text = string.Format(CultureInfo.CurrentCulture, text, arguments);
            return true;
        }
        catch (FormatException e)
        {
            Log.Exception(e, $"The text \"{text}\" does not fit its {arguments.Length} arguments");
            return false;
        }
    }

    private void HandleLoaded(AssetLoaderGroup group)
    {
        var hasSucceeded = group.Status == AssetLoaderStatus.Succeeded && TryRead(group);
        isLoaded = hasSucceeded;
        group.Clear();

        if (hasSucceeded)
            App.Settings.Set(LastLanguageKey, Language.SelectedLanguage);

        // A receiver may already load the next language.
        if (hasSucceeded)
            Receivers.Tell(Changed, static receiver => receiver());
        Receivers.Tell(hasSucceeded ? OnSuccess : OnFailed, static receiver => receiver());
    }

    /// <summary>The game's texts come after those of the framework and replace them. A damaged file changes nothing.</summary>
    private bool TryRead(AssetLoaderGroup group)
    {
        try
        {
            var texts = new Dictionary<string, string>();
            foreach (var file in group.Result.OfType<IAssetLoader<TextAsset>>())
            {
                foreach (var (key, text) in LanguageFile.Read(file.Result!.Bytes, maybeGzip: true))
                    texts[key] = text;
            }

            KeyToValue = texts;
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Exception(e, $"The texts of {Language.SelectedLanguage} are damaged");
            return false;
        }
    }
}
