/*
 * Tests the loading of languages, the lookup of texts, the choice of culture and the labels that
 * follow the language. The constructor puts language files into an in-memory asset manager, under
 * a framework prefix and a game prefix, and Add replaces them later. The manager sees a replaced
 * file only when it next loads that language. Loads end at once unless a test makes the assets
 * slow.
 */
using System.Globalization;
using ContentFormat;
using Engine.Text;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class LocalizationManagerTests : IDisposable
{
    /// <summary>
    /// Kept for Dispose, because one test switches the current culture to Turkish.
    /// </summary>
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;
    private readonly Runtime runtime = new();
    private readonly AssetsInMemory assets;
    private readonly LocalizationManager texts;

    public LocalizationManagerTests()
    {
        _ = ConsoleInMemory.Install();
        GameConfig.Instance = new GameConfig { LocalizationGamePrefix = "game" };
        assets = AssetsInMemory.Install();
        texts = Managers.LocalizationManager;
        Add("zephra_en_us", ("HELLO", "Hello {0}"), ("BACK", "Back"));
        Add("game_en_us", ("BACK", "Go back"), ("EMPTY", ""));
        Add("zephra_de_de", ("HELLO", "Hallo {0}"), ("BACK", "Zurück"));
        // Has no entries but must exist: a language with one of its two files missing fails as a
        // whole.
        Add("game_de_de");
    }

    public void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        runtime.Dispose();
    }

    /// <summary>
    /// Before a language is loaded a key reads as itself. Afterwards the game's "Go back" wins over
    /// the framework's "Back", an entry with empty text stays empty, and an unknown key reads as
    /// itself even with arguments. An empty argument list leaves "{0}" standing.
    /// </summary>
    [Fact]
    public void The_games_texts_replace_the_frameworks_and_what_is_missing_reads_as_its_key()
    {
        Assert.Equal("BACK", texts.Translate("BACK"));
        texts.LoadInitialLanguage();

        Assert.Equal(["Go back", "Hello Ann", "Hello {0}", "", "OTHER", " "], [
            texts.Translate("BACK"), texts.Translate("HELLO", ["Ann"]), texts.Translate("HELLO", []),
            texts.Translate("EMPTY"), texts.Translate("OTHER", [1]), texts.Translate(" ")]);
        Assert.False(texts.TryTranslate("OTHER", out _));
        Assert.Empty(assets.InUse);

        Add("zephra_en_us", ("TWO", "{0} {1}"));
        // Going to German and back makes the manager read the English file again; asking for the
        // present language would not.
        texts.LoadLanguage("de_de");
        texts.LoadLanguage("en_us");
        // One argument for two placeholders cannot be formatted, so the result is false, but the
        // raw text is still handed out.
        Assert.False(texts.TryTranslate("TWO", ["one"], out var unformatted));
        Assert.Equal("{0} {1}", unformatted);
    }

    /// <summary>
    /// The country's own culture is used if it shares the language of the texts: en-GB texts in the
    /// US give en-US. In Poland they stay en-GB, since Polish month names would not fit English
    /// sentences.
    /// </summary>
    [Theory]
    [InlineData("en-GB", "PL", "en-GB")]
    [InlineData("en-GB", "US", "en-US")]
    [InlineData("pl-PL", "PL", "pl-PL")]
    public void Months_are_named_in_the_language_of_the_texts(string ofTexts, string country, string culture)
    {
        ServiceLocator.GetInstance<IInjector>().Register<ILocalizationManager>(texts);
        // The three texts for tomorrow and today are equal, so the expected sentence does not
        // depend on which of them {tomorrow} picks.
        Add("zephra_en_us", ("ZEP_CULTURE", ofTexts), ("ZEP_TOMORROW", "soon"), ("ZEP_TODAY_AT{0}", "soon"), ("ZEP_TOMORROW_AT{0}", "soon"), ("MORE", "More comes {tomorrow}, {0}!"));
        texts.LoadInitialLanguage();
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(CountryModel.GetCountryModelFromCultureOrRegion(country));

        Assert.Equal((culture, "More comes soon, Ann!"), (texts.WordsCulture.Name, texts.Translate("MORE", ["Ann"])));
    }

    /// <summary>
    /// Loading fails first on a missing file and then on one cut short by nine bytes. The old texts
    /// stay both times, although the selected language is already de_de. That must not pass for
    /// loaded, so the third attempt reads the files; the fourth only calls onSuccess, without
    /// another Changed.
    /// </summary>
    [Fact]
    public void A_language_that_cannot_be_loaded_leaves_the_present_texts_and_is_tried_again()
    {
        var events = new List<string>();
        texts.LoadInitialLanguage();
        texts.Changed += () => events.Add("changed");
        texts.OnFailed += () => events.Add("failed");
        assets.Assets.Remove("game_de_de");

        texts.LoadLanguage("de_de");
        Assert.Equal("Go back", texts.Translate("BACK"));

        assets.Assets["game_de_de"] = new TextAsset(LanguageFile.Write([new("BACK", "Heim"), new("A", new string('x', 99))])[..^9]);
        texts.LoadLanguage("de_de");
        Assert.Equal(("Go back", "de_de"), (texts.Translate("BACK"), texts.Language.SelectedLanguage));

        assets.Assets["game_de_de"] = new TextAsset(AsGzip("BACK", "Heim"));
        texts.LoadLanguage("de_de");
        texts.LoadLanguage("de_de", onSuccess: () => events.Add("known"));
        Assert.Equal(("Heim", "Hallo Ann"), (texts.Translate("BACK"), texts.Translate("HELLO", ["Ann"])));
        Assert.Equal(["failed", "failed", "changed", "known"], events);
    }

    /// <summary>
    /// Both loads are under way when the answers come. The German one is out of date by then, so
    /// its texts are dropped and its assets released all the same.
    /// </summary>
    [Fact]
    public void The_last_choice_wins_however_long_the_loads_take()
    {
        assets.IsSlow = true;
        texts.LoadLanguage("de_de");
        texts.LoadLanguage("en_us");
        assets.Deliver();

        Assert.Equal("Go back", texts.Translate("BACK"));
        Assert.Empty(assets.InUse);
    }

    /// <summary>
    /// Texts and number formats are chosen apart: Canada and Great Britain both read en_us, but
    /// each formats with its own culture.
    /// </summary>
    [Theory]
    [InlineData("SE", "sv_se")]
    [InlineData("FI", "fi_fi")]
    [InlineData("NO", "nb_no")]
    [InlineData("CA", "en_us")]
    [InlineData("GB", "en_us")]
    public void A_country_has_its_language_and_its_numbers(string region, string language)
    {
        // Here an "I" does not become an "i".
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("tr-TR");
        var country = CountryModel.Countries.Single(country => country.Region == region);
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(country);

        texts.LoadFlagLanguage(country);

        Assert.Equal(language, texts.Language.SelectedLanguage);
        Assert.Equal(country.Culture, texts.FormattingCulture.Name);
    }

    [Fact]
    public void Labels_follow_the_language_even_those_that_slept()
    {
        texts.LoadInitialLanguage();
        var (layout, layoutLabel) = Label<Localize>();
        layout.SetTextComponent(layoutLabel);
        layout.SetKey("HELLO", ["Ann"]);
        var (adopted, adoptedLabel) = Label<Localize>();
        // Set before the label is handed over, because the component takes the text it finds there
        // as its key.
        adoptedLabel.Text = "BACK";
        adopted.SetTextComponent(adoptedLabel);
        var (literal, literalLabel) = Label<Localize>();
        literal.SetTextComponent(literalLabel);
        literal.SetValueOverride("Ann");
        var (template, templateLabel) = Label<TemplateLocalize>();
        template.SetLabel(templateLabel);
        template.Key = "BACK";
        Assert.Equal(["Hello Ann", "Go back", "Ann", "Go back"], Shown());

        // A sleeping label keeps its old text when the language changes and catches up on waking,
        // as the next two comparisons show.
        template.SceneObject.SetActive(false);
        texts.LoadLanguage("de_de");
        Assert.Equal(["Hallo Ann", "Zurück", "Ann", "Go back"], Shown());

        template.SceneObject.SetActive(true);
        literal.SetKey("BACK");
        Assert.Equal(["Hallo Ann", "Zurück", "Zurück", "Zurück"], Shown());

        // A value set directly replaces the key, so neither a frame nor waking up after a change
        // of language may bring a translation back.
        template.SetValue("as it is");
        App.Loop.Step(0);
        Assert.Equal("as it is", templateLabel.Text);

        template.SceneObject.SetActive(false);
        texts.LoadLanguage("en_us");
        template.SceneObject.SetActive(true);
        Assert.Equal("as it is", templateLabel.Text);

        layout.Clear();
        Assert.Equal("", layoutLabel.Text);

        string[] Shown() => [layoutLabel.Text, adoptedLabel.Text, literalLabel.Text, templateLabel.Text];
    }

    private static (T Component, TextGraphic Label) Label<T>()
        where T : Component, new()
    {
        var label = new SceneObject("label", rect: true);
        return (label.AddComponent<T>(), label.AddComponent<TextGraphic>());
    }

    /// <summary>
    /// Builds a compressed file by hand, the key followed by its text, to show that the manager
    /// also reads this form and not only what LanguageFile.Write produces.
    /// </summary>
    private static byte[] AsGzip(string key, string text)
    {
        using var plain = new ByteArray(Endianness.LittleEndian);
        plain.WriteUTFBytes(key);
        plain.WriteUTFBytes(text);
        plain.CompressGZip();
        return plain.ToArray();
    }

    private void Add(string key, params (string Key, string Text)[] entries) =>
        assets.Assets[key] = new TextAsset(LanguageFile.Write(entries.Select(entry => KeyValuePair.Create(entry.Key, entry.Text))));
}
