/*
 * Tests texts that are downloaded only when asked for, with a provider whose answers the test
 * gives by hand. LoadData leads to GetData, which records the language and waits; Answer then
 * completes that request and runs frames, so that the waiting tasks go on. The recorded languages
 * thus count the downloads.
 */
using ContentFormat;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class OnDemandLocalizationTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly OnDemandLocalizationManager<Source> texts = new();
    private readonly Provider provider = new();

    public OnDemandLocalizationTests() => texts.RegisterProvider(Source.News, provider);

    private enum Source
    {
        News,
        Games,
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Those_who_ask_together_share_a_download_which_stays_fresh_for_a_while()
    {
        RunFrames();
        Assert.False(texts.TryGetValue(Source.News, "TITLE", out _));
        var (first, second) = (Load(), Load());
        provider.Answer("first");
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        Assert.Equal("first", Title());

        // At 1190 seconds the texts are still fresh and no request is made; ten more bring it to
        // 1200, and the next load downloads again.
        App.Loop.Step(1190);
        Assert.True(Load().IsCompletedSuccessfully);
        Assert.Equal(["en_US"], provider.Languages);

        App.Loop.Step(10);
        var later = Load();
        // An answer without data still completes the load, and the earlier texts stay.
        provider.Answer(null);
        Assert.True(later.IsCompletedSuccessfully);
        Assert.Equal("first", Title());

        Managers.LocalizationManager.Language.SelectedLanguage = "de_de";
        _ = Load();
        // The old title remains until the German one has arrived.
        Assert.Equal("first", Title());
        provider.Answer("zweiter");
        Assert.Equal("zweiter", Title());
        Assert.Equal(["en_US", "en_US", "de_DE"], provider.Languages);
        // No provider is registered for Games, so there is nothing to wait for.
        Assert.True(texts.LoadData(Source.Games, default).IsCompletedSuccessfully);
    }

    [Fact]
    public void Who_waits_for_a_download_that_its_caller_gave_up_begins_his_own()
    {
        RunFrames();
        using var impatient = new CancellationTokenSource();
        var given = texts.LoadData(Source.News, impatient.Token);
        var waiting = Load();

        impatient.Cancel();
        // Lets the second caller notice the cancelled download and start its own. Without these
        // frames the answer would go to the abandoned request.
        RunFrames();
        Assert.True(given.IsCanceled);
        provider.Answer("text");

        Assert.True(waiting.IsCompletedSuccessfully);
        Assert.Equal("text", Title());
        Assert.Equal(2, provider.Languages.Count);
    }

    private Task Load() => texts.LoadData(Source.News, default);

    private string? Title() => texts.TryGetValue(Source.News, "TITLE", out var title) ? title : null;

    private sealed class Provider : ILocalizationDataProvider
    {
        private TaskCompletionSource<byte[]?> next = new();

        public List<string> Languages { get; } = [];

        public void Answer(string? title)
        {
            next.SetResult(title is null ? null : LanguageFile.Write([new("TITLE", title)]));
            RunFrames();
        }

        /// <summary>
        /// Each call replaces the pending source, so Answer reaches only the latest request.
        /// WaitAsync lets the token end the returned task while the source itself stays open.
        /// </summary>
        public Task<byte[]?> GetData(string language, CancellationToken cancellationToken)
        {
            Languages.Add(language);
            next = new TaskCompletionSource<byte[]?>();
            return next.Task.WaitAsync(cancellationToken);
        }
    }
}
