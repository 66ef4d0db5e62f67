/*
 * Checks the splash screen with news through its shared controller: that overlapping calls to show
 * and hide it leave the right number of views in the scene, and that news appears when the wait
 * goes on.
 */
using Engine;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;

namespace EndToEnd.Account;

public sealed class LoadingScreenTests : SignInFixture
{
    [Fact]
    public void The_last_wish_for_a_loading_screen_wins_while_it_loads()
    {
        var screen = SplashScreenWithNewsController.Instance;

        var showing = screen.Show(default);
        // Called while the screen may still be loading, hence the showing task is finished only
        // afterwards. The two frames give a view time to vanish.
        screen.Hide();
        Finish(showing);
        RunFrames(2);
        Assert.Empty(App.Scenes.FindAll<SplashScreenWithNewsView>());

        Finish(Task.WhenAll(screen.Show(default), screen.Show(default)));
        Assert.Single(App.Scenes.FindAll<SplashScreenWithNewsView>());
    }

    [Fact]
    public void A_wait_that_lasts_brings_news_with_a_picture()
    {
        SignIn("Ines");

        Finish(SplashScreenWithNewsController.Instance.Show(default));
        var news = SplashScreenWithNewsController.Instance.View!.Transform.Find("News")!;
        // The news starts hidden, and the test waits for it to turn up by itself.
        Assert.False(news.SceneObject.ActiveSelf);
        Finish(App.Loop.Until(() => news.SceneObject.ActiveSelf));

        Assert.NotNull(news.Find("Picture")!.Get<Image>()!.Sprite);
        Assert.NotEmpty(news.Find("Body")!.Get<TextGraphic>()!.Text);
    }
}
