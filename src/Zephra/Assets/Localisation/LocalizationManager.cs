using System.Globalization;
using ContentFormat;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Holds all texts of the player's language. A text that is missing is shown as its key.</summary>
public sealed class LocalizationManager : ILocalizationManager
{
    public const string VIP_CURRENCY_FORMAT = "N0";

    private const string FrameworkPrefix = "zephra";
    private const string LastLanguageKey = "LastLanguage";

    /// <summary>The text that names the culture of all others. A language without texts of its own has the English one.</summary>
    private const string CultureOfTexts = "ZEP_CULTURE";

    /// <summary>Stands in a text for <see cref="DateFormat.WhenNextDayBegins"/>.</summary>
    private const string NextDay = "{tomorrow}";

    /// <summary>Stands behind a sentence for <see cref="DateFormat.WhenDaysBegin"/>.</summary>
    private const string NewDays = "{new days}";

    private AssetLoaderGroup loaders = new();
    private bool isLoaded;
    private string? formattingCultureName;
    private CultureInfo? formattingCulture;

    /// <summary>Raised after each successful load of a language; <see cref="OnFailed"/> after each failed one.</summary>
    public event Action? OnSuccess;

    public event Action? OnFailed;

    /// <summary>Raised when the texts of a language have been loaded. Whoever shows texts translates them again.</summary>
    public event Action? Changed;

    public LocalizationLanguage Language { get; } = new();

    public IReadOnlyDictionary<string, string> KeyToValue { get; private set; } = new Dictionary<string, string>();

    public CultureInfo DefaultDateCulture { get; } = CultureInfo.GetCultureInfo("en-US");

    /// <summary>The culture of the player's country, for showing numbers and short dates.</summary>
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

    /// <summary>The culture of the language in which the texts are. It is that of the country if people speak this language there.</summary>
    public CultureInfo WordsCulture
    {
        get
        {
            var ofTexts = TryTranslate(CultureOfTexts, out var name) ? CultureInfo.GetCultureInfo(name) : DefaultDateCulture;
            return FormattingCulture.TwoLetterISOLanguageName == ofTexts.TwoLetterISOLanguageName ? FormattingCulture : ofTexts;
        }
    }

    public void Initialize()
    {
    }

    public void LoadInitialLanguage(Action? onSuccess = null, Action? onFailed = null) =>
        LoadLanguage(Language.SelectedLanguage, onSuccess, onFailed);

    /// <summary>Loads the language of a country, or English if the country has none of its own.</summary>
    public void LoadFlagLanguage(CountryModel countryModel) =>
        LoadLanguage(Language.GetLanguageByCountry(countryModel.Region.ToLowerInvariant()));

    /// <summary>The present texts stay until all new ones are loaded. The callbacks are called again after each later load.</summary>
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

        // Cancels a load that is still running.
        loaders.Clear();
        loaders = new AssetLoaderGroup();
        loaders.Add(Managers.AssetManager.LoadAssetAsync<TextAsset>($"{FrameworkPrefix}_{language}"));
        if (GameConfig.Instance.LocalizationGamePrefix is { } prefix && !string.IsNullOrWhiteSpace(prefix))
            loaders.Add(Managers.AssetManager.LoadAssetAsync<TextAsset>($"{prefix}_{language}"));
        loaders.Completed += HandleLoaded;
    }

    /// <summary>
    /// Until the player's texts are loaded, and if they cannot be, uses those in a folder of the program, in the last used language or else
    /// the system's.
    /// </summary>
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
        if (text?.Contains(NextDay, StringComparison.Ordinal) == true)
            text = text.Replace(NextDay, DateFormat.WhenNextDayBegins(), StringComparison.Ordinal);
        if (text?.Contains(NewDays, StringComparison.Ordinal) == true)
            text = text.Replace(NewDays, DateFormat.WhenDaysBegin() is { Length: > 0 } hour ? " " + hour : "", StringComparison.Ordinal);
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

    /// <summary>Fills the placeholders of a text. If they do not fit the arguments, the text stays as it is.</summary>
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

        // The handlers may already start to load the next language, which changes the fields but not the local variable.
        if (hasSucceeded)
            Receivers.Tell(Changed, static receiver => receiver());
        Receivers.Tell(hasSucceeded ? OnSuccess : OnFailed, static receiver => receiver());
    }

    /// <summary>Reads the framework's texts and then the game's, which replace those with equal keys. A damaged file changes nothing.</summary>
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
