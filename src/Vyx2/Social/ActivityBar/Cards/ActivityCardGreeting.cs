/*
 * Shows a received greeting with its rewards, and offers an answer once the waiting time is over.
 * SetupComponents fills in the texts and connects the buttons, then OfferAnswer hides the answer
 * button, asks for the seconds left, runs the countdown if there are any and shows the button
 * again. A greeting sent to the same player starts OfferAnswer anew, so the card follows the new
 * waiting time. The waits end with the card through Lifetime.
 */
using Engine.UI;
using Vyx2.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows who has greeted the player and the rewards that he received, with a button to greet back or the time until he can do so.</summary>
public sealed class ActivityCardGreeting() : ActivityUIBase("activity_bar_autograph_popup")
{
    private const int FromTheTop = 2;

    private const string Greeting = "f1daf8d1-dc51-4bfb-afd0-134974db5880";
    private const string CountdownButton = "c995849e-b3a4-4af6-bccc-c41e1b3128af";
    private const string YouGot = "3d2e9757-6f4e-44fe-b9e8-fbe4dfda3fb7";
    private const string Fame = "5c531f3b-ab0d-42ab-80b6-9ca6fd0b4c6b";
    private const string FameAmount = "74a9795d-74c4-403d-bfd9-f53526eb3669";
    private const string Coins = "ee4da790-c1dc-4a9b-8d48-afcaa2d57ac1";
    private const string CoinsAmount = "a676a51f-7094-4097-80f7-5d57c9071440";
    private const string GreetBackIcon = "d9cb4af5-6368-4b1d-95d2-e035c20c91f6";
    private const string Words = "b8642eb1-b6ce-40f1-9cce-48735937c439";
    private const string GreetBackLabel = "548819a6-9ca3-4993-abeb-f21a72fa97ee";
    private const string GreetBackButton = "978fe6ee-a8ac-4e1c-b6ab-2dbae3c2d60e";
    private const string TimerContainer = "4ba61830-2e47-40e5-89b1-81b73d776fe5";
    private const string Fill = "c338a4c8-334d-461e-9ee8-506b8af45730";
    private const string Time = "be61db1c-5ab6-4edf-a535-79032a96303c";
    private const string UpsellPlace = "a4e80149-dac2-4756-81e8-376b58ea66f7";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Without a greeting or the sender's profile, no text is filled in and no button is
        // connected.
        if (Payload is not ActivityBarGreetingPayload greeting || Model?.Profile is not { } sender)
            return;

        Part(Greeting).Visible = true;
        ShowRewards(greeting);
        ShowWords(greeting.GreetingSubType, sender);
        Part<ButtonUI>(CountdownButton).Clicked += () => ShowUpsell(greeting.GreetingSubType);
        Part<ButtonUI>(GreetBackButton).Clicked += () => SendBackClicked(greeting.GreetingSubType, sender);
        Offer();

        // The friend may have answered a greeting before the player's own game learns that it was sent.
        this.Listen<SendGreetingSucceededEvent>(sent =>
        {
            // The event tells of greetings to anyone, so those to other players are ignored.
            if (sent.ReceiverId == sender.Id)
                Offer();
        });

        void Offer() => OfferAnswer(greeting, sender).Detach("The player cannot greet back");
    }

    private void ShowRewards(ActivityBarGreetingPayload greeting)
    {
        var label = Part<TextUI>(YouGot);
        label.SetLocalizeKey(GreetingConstants.YouGot);
        // One reward is enough for the heading. With 5 fame and 0 coins, the heading and the fame
        // are shown and the coins are hidden.
        label.Visible = greeting.FameReceived > 0 || greeting.SoftCurrencyReceived > 0;
        Show(Fame, FameAmount, greeting.FameReceived);
        Show(Coins, CoinsAmount, greeting.SoftCurrencyReceived);

        void Show(string containerId, string amountId, int amount)
        {
            Part(containerId).Visible = amount > 0;
            Part<TextUI>(amountId).SetText(amount.ToString());
        }
    }

    private void ShowWords(string type, Profile sender)
    {
        Part<DynamicImageUI>(GreetBackIcon).Load(GreetingConstants.IconOf(type));
        var description = Part<TextUI>(Words);
        // The autograph has texts of its own that take only the sender's name. The shared text
        // takes the name of the greeting first and the sender second, so the order of the
        // arguments matters.
        var isAutograph = type == GreetingConstants.AUTOGRAPH;
        if (isAutograph)
            description.SetLocalizeKey(GreetingConstants.AutographNotification, [sender.Name]);
        else
            description.SetLocalizeKey(GreetingConstants.Notification, [GreetingConstants.NameOf(type), sender.Name]);
        Part<TextUI>(GreetBackLabel).SetLocalizeKey(isAutograph ? GreetingConstants.AutographGiveBack : GreetingConstants.GiveBack);
    }

    private async Task OfferAnswer(ActivityBarGreetingPayload greeting, Profile sender)
    {
        var giveBack = Part(GreetBackButton);
        // Hidden before the request, so the player cannot answer while the waiting time is
        // unknown.
        giveBack.Visible = false;
        // Zero or less skips the countdown and shows the button right away. This also means that
        // CountDown gets a positive duration, by which it divides.
        if (await greeting.GetNextGreetingSecondsRemaining(sender, Lifetime) is > 0 and var seconds)
            await CountDown(seconds);

        // The card may have closed while the request was running, and without a countdown nothing
        // else would stop the method before it touches the button.
        Lifetime.ThrowIfCancellationRequested();
        giveBack.Visible = true;
    }

    private async Task CountDown(float duration)
    {
        Lifetime.ThrowIfCancellationRequested();
        var (timer, fill) = (Part<ContainerUI>(TimerContainer), Part<ImageUI>(Fill).Image);
        timer.Visible = true;
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Radial360;
        fill.FillOrigin = FromTheTop;
        // Starts one frame below the full time. With a duration of 10 seconds and frames of 0.5
        // seconds, the first pass shows 9.5 seconds and a fill of 0.95. The step runs after the
        // wait for the next frame, so it subtracts the length of that new frame.
        for (var remaining = duration - App.Clock.DeltaTime; remaining > 0f; remaining -= App.Clock.DeltaTime)
        {
            Part<TextUI>(Time).SetText(DateFormat.FormatDuration(TimeSpan.FromSeconds(remaining)));
            fill.FillAmount = remaining / duration;
            await App.Loop.NextFrame(Lifetime);
        }

        timer.Visible = false;
    }

    private void SendBackClicked(string type, Profile sender)
    {
        // An autograph is sent at once. For other types the player is first taken to the special
        // greetings, so nothing is sent from here.
        if (type == GreetingConstants.AUTOGRAPH)
            new SendGreetingCommand(ServiceLocator.GetInstance<IGreetingController>(), EventBus.Instance, sender, type).Execute();
        else
            EventBus.Instance.Publish(new OpenSpecialGreetingsEvent(sender, type));
        Close();
    }

    private void ShowUpsell(string type)
    {
        // For a member, or when no profile is present, the click does nothing.
        if (Current.Profile is { IsMember: false })
            EventBus.Instance.Publish(new OpenGreetingUpsellEvent(type, Part(UpsellPlace).Transform));
    }
}
