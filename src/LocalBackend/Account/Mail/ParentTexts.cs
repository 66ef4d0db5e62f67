using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>Texts for a parent who is asked to let a child play, in the language of the child's country.</summary>
internal sealed record ParentTexts(
    string Language, string To, string Subject, FormattableString Request, string GoOn, string Unexpected, string Question, FormattableString PlaysAs, string YesAllows, string[] Allowed,
    string Protection, string Rules, string[] Terms, string Yes, string No, string Thanks, FormattableString AfterYes, FormattableString AfterNo)
{
    public MailFrame Frame => new(Language, To, GoOn, Unexpected);

    /// <param name="region">Region of the child's login.</param>
    /// <param name="name">The child's name in the game.</param>
    public static ParentTexts For(string region, string name) => region switch
    {
        "DE" => new(
            "de", "An:", "Ihr Kind bittet um Ihre Erlaubnis",
            $"<p>Ihr Kind spielt Vyx2 als <b>{name}</b> und möchte mit anderen schreiben und Freunde finden. Bitte lesen Sie, was das bedeutet, und antworten Sie innerhalb von sieben Tagen.</p>",
            "Lesen und antworten", "Wenn Sie diese Mail nicht erwartet haben, brauchen Sie nichts zu tun.",
            "Darf Ihr Kind mit anderen schreiben?", $"<p>Ihr Kind spielt als <b>{name}</b>.</p>", "Wenn Sie Ja sagen, darf Ihr Kind:",
            [
                "in den Räumen chatten, wo alle mitlesen, die dort sind",
                "Freunde finden und ihnen Nachrichten schreiben, und auch andere können ihm schreiben",
                "einen Status und eigene Werke zeigen und Werke anderer kommentieren",
                "Geschenke mit einem eigenen Text verschicken",
            ],
            "Schimpfwörter werden herausgefiltert. Ihr Kind kann jeden Spieler blockieren. Meldungen liest niemand. Fragen Sie deshalb ab und zu, wie es läuft.",
            "Die Regeln des Spiels",
            [
                "Sei nett. Niemand darf andere beleidigen, bedrohen oder hereinlegen.",
                "Echte Namen, Adressen, Telefonnummern und Passwörter gehören nicht ins Spiel.",
                "Wer sich nicht daran hält, kann stummgeschaltet oder ausgesperrt werden.",
                "Münzen, Diamanten und Dinge im Spiel sind kein echtes Geld wert.",
            ],
            "Ja, mein Kind darf das", "Nein", "Danke", $"<p><b>{name}</b> darf jetzt chatten und Freunde finden. Sie können diese Seite schließen.</p>",
            $"<p><b>{name}</b> kann weiterspielen, aber nicht mit anderen schreiben. Sprechen Sie am besten miteinander darüber. Ihr Kind kann Sie später noch einmal fragen.</p>"),
        "DK" => new(
            "da", "Til:", "Dit barn beder om lov",
            $"<p>Dit barn spiller Vyx2 som <b>{name}</b> og vil gerne skrive med andre og få venner. Læs, hvad det betyder, og svar inden for syv dage.</p>",
            "Læs og svar", "Hvis du ikke venter denne mail, behøver du ikke at gøre noget.",
            "Må dit barn skrive med andre?", $"<p>Dit barn spiller som <b>{name}</b>.</p>", "Hvis du siger ja, kan dit barn:",
            [
                "chatte i rummene, hvor alle, der er der, kan læse med",
                "få venner og skrive beskeder til dem, og andre kan også skrive til dit barn",
                "vise en status og egne værker og kommentere andres",
                "sende gaver med en hilsen",
            ],
            "Grimme ord bliver fjernet. Dit barn kan blokere alle spillere. Ingen læser anmeldelserne, så spørg en gang imellem, hvordan det går.",
            "Spillets regler",
            [
                "Vær sød. Ingen må fornærme, true eller snyde andre.",
                "Rigtige navne, adresser, telefonnumre og adgangskoder hører ikke til i spillet.",
                "Den, der bryder reglerne, kan miste retten til at chatte eller blive lukket ude.",
                "Mønter, diamanter og ting i spillet har ingen værdi i rigtige penge.",
            ],
            "Ja, det må mit barn gerne", "Nej", "Tak", $"<p><b>{name}</b> må nu chatte og få venner. Du kan lukke siden.</p>",
            $"<p><b>{name}</b> kan spille videre, men ikke skrive med andre. Tal gerne sammen om det. Dit barn kan spørge dig igen senere.</p>"),
        _ => new(
            "en", "To:", "Your child asks for your permission",
            $"<p>Your child plays Vyx2 as <b>{name}</b> and would like to write to others and make friends. Please read what that means, and answer within seven days.</p>",
            "Read and answer", "If you did not expect this mail, do nothing.",
            "May your child write to others?", $"<p>Your child plays as <b>{name}</b>.</p>", "If you say yes, your child can:",
            [
                "chat in the rooms, where everybody who is there can read along",
                "make friends and write messages to them, and others can write to your child",
                "show a status and creations, and comment on those of others",
                "send gifts with a few words",
            ],
            "Bad words are filtered. Your child can block every player. Nobody reads reports, so ask now and then how it is going.",
            "The rules of the game",
            [
                "Be kind. Nobody may insult, threaten or trick another player.",
                "Keep real names, addresses, phone numbers and passwords to yourself.",
                "Whoever breaks these rules can be muted or locked out.",
                "Coins, diamonds and things in the game are worth no real money.",
            ],
            "Yes, my child may do that", "No", "Thank you", $"<p><b>{name}</b> may chat and make friends now. You can close this page.</p>",
            $"<p><b>{name}</b> can go on playing, but not write to others. It is a good idea to talk about it. Your child can ask you again later.</p>"),
    };

    public static Html List(string[] points) => Html.Of($"<ul>{Html.Join(points.Select(point => Html.Of($"<li>{point}</li>")))}</ul>");

    public Reply AskPage() => Html.Page(Question, Html.Of($"""
        <form method="post">
        {Html.Of(PlaysAs)}
        <p>{YesAllows}</p>
        {List(Allowed)}
        <p>{Protection}</p>
        <h2>{Rules}</h2>
        {List(Terms)}
        <button name="answer" value="yes">{Yes}</button>
        <button name="answer" value="no" class="quiet">{No}</button>
        </form>
        """), language: Language);

    public Reply AnsweredPage(bool isYes) => Html.Page(Thanks, Html.Of(isYes ? AfterYes : AfterNo), language: Language);
}
