/*
 * Holds the help pages as three ready-made instances, English, German and Danish, which are built
 * once when the type is first used and then shared between requests. In looks only at the language
 * code before the first hyphen or comma, so "de-DE,en;q=0.5" gives German and "fr-FR,de" gives
 * English. HelpCentre then looks up an article in Pages, whose keys are the address after the
 * language part, and lists the pages if the key is unknown. Parents has no key there;
 * ParentalControlCentre shows it together with Terms and Privacy. Pages is filled from the
 * constructor's arguments, so a copy made by a with expression would keep the old entries.
 */
namespace LocalBackend.Account;

/// <summary>The help pages in one language.</summary>
internal sealed record HelpTexts(
    string Language, string Title, string All, string[] Rules, HelpTexts.Page Terms, HelpTexts.Page Privacy, HelpTexts.Page Safety, HelpTexts.Page Competitions,
    HelpTexts.Page Vip, HelpTexts.Page Password, HelpTexts.Page Contact, HelpTexts.Page Parents)
{
    /// <summary>
    /// The end of the address of the page about forgotten passwords. Pages builds its key from this
    /// constant, so a link made with it and the lookup change together. For
    /// /hc/en-us/articles/4592219379090, HelpCentre gets the language "en-us" and the article
    /// "articles/4592219379090", which leads to the Password page in English.
    /// </summary>
    public const string PasswordArticle = "4592219379090";

    /// <summary>
    /// These rules are used twice: unchanged as Rules, and in the Terms page, where a sentence
    /// about chatting is added, so four entries become five points. The array must stand above the
    /// instance that uses it, because static fields are initialized in the order of the text. Below
    /// it, the array would still be null when its entries are copied, and the exception would make
    /// the whole type unusable.
    /// </summary>
    private static readonly string[] EnglishRules =
    [
        "Be kind. Nobody may insult, threaten or trick another player.",
        "Keep real names, addresses, phone numbers and passwords to yourself.",
        "Whoever breaks these rules can be muted or locked out.",
        "Coins, diamonds and things in the game are worth no real money.",
    ];

    /// <summary>
    /// The entries correspond to EnglishRules by position. Nothing checks this, so a rule that is
    /// added, removed or moved has to be changed in each of the three arrays. They are plain text,
    /// which Html.List escapes: the "ü" in "Münzen" goes out as &amp;#252;, and the browser shows
    /// it as the letter again.
    /// </summary>
    private static readonly string[] GermanRules =
    [
        "Sei nett. Niemand darf andere beleidigen, bedrohen oder hereinlegen.",
        "Echte Namen, Adressen, Telefonnummern und Passwörter gehören nicht ins Spiel.",
        "Wer sich nicht daran hält, kann stummgeschaltet oder ausgesperrt werden.",
        "Münzen, Diamanten und Dinge im Spiel sind kein echtes Geld wert.",
    ];

    /// <summary>
    /// A tag written into one of these strings would appear on the page as text, since the list
    /// escapes its points. Html.List also makes its markup at once, so changing an entry while the
    /// program runs would alter Rules but leave the finished Terms page as it was.
    /// </summary>
    private static readonly string[] DanishRules =
    [
        "Vær sød. Ingen må fornærme, true eller snyde andre.",
        "Rigtige navne, adresser, telefonnumre og adgangskoder hører ikke til i spillet.",
        "Den, der bryder reglerne, kan miste retten til at chatte eller blive lukket ude.",
        "Mønter, diamanter og ting i spillet har ingen værdi i rigtige penge.",
    ];

    /// <summary>
    /// Shared by the pages Password and Parents, so its wording has to suit children and parents
    /// alike. It brings its own paragraph element and therefore belongs between paragraphs, not
    /// inside one. It must be initialized before the instance below that inserts it. Otherwise
    /// Html.Of would get null, which it turns into empty text, and the hint would vanish from both
    /// pages without any error. The folder name and the label of the button are fixed text here and
    /// must be changed along with the real ones.
    /// </summary>
    private static readonly Html MailsInEnglish = Html.Of($"""
        <p>The game sends no real e-mails. They are in the folder <b>outbox</b> in the data folder of its backend.
        At home, "Open e-mail" in the game shows them on this computer. In a group, ask whoever runs the game.</p>
        """);

    /// <summary>
    /// The German pages say "du" to children but "Sie" to parents, and this block appears in both
    /// kinds. It therefore addresses nobody directly: it says that the person who runs the game
    /// helps, instead of telling the reader to ask. Keep it free of either form when you change it.
    /// </summary>
    private static readonly Html MailsInGerman = Html.Of($"""
        <p>Das Spiel verschickt keine echten E-Mails. Sie liegen im Ordner <b>outbox</b> im Datenordner seines Backends.
        Zu Hause zeigt „Mail öffnen“ im Spiel sie auf diesem Computer. In einer Gruppe hilft die Person, die das Spiel leitet.</p>
        """);

    /// <summary>
    /// Danish uses "du" for children and parents, so this block can address its reader on both
    /// pages. The letters "Å" and "æ" stand in the format text itself, which Html.Of does not
    /// escape; they reach the browser as UTF-8, as the page's content type declares.
    /// </summary>
    private static readonly Html MailsInDanish = Html.Of($"""
        <p>Spillet sender ingen rigtige mails. De ligger i mappen <b>outbox</b> i backendens datamappe.
        Hjemme viser »Åbn mailen« i spillet dem på denne computer. I en gruppe kan du spørge den, der står for jeres spil.</p>
        """);

    /// <summary>
    /// The arguments go by position, and the last eight are of the same type, so the compiler does
    /// not notice if two are swapped: with Privacy and Safety exchanged, the address of the privacy
    /// page would show the advice on staying safe. Only the number of days until a deleted account
    /// is removed comes from code, from DeletedLogins.GracePeriod. Other promises, such as the hour
    /// for which a password link works, the two days of play before a heart counts and the ten
    /// prizes, are written out and must be changed by hand in three languages when the behaviour
    /// changes.
    /// </summary>
    private static readonly HelpTexts English = new(
        "en", "Help", "All help pages", EnglishRules,
        new("Terms and conditions", Html.List([.. EnglishRules, "A child may chat only after a parent has agreed."])),
        new("Privacy", Html.Of($"""
            <p>The backend keeps your avatar's name and country, what it owns, buys, makes and loves, its friends and whom you have blocked, what you write to
            others or report, when you play, which works you look at and where in the town you were last, your year and perhaps month of birth, and the e-mail
            addresses that you give. If you write what you think of the game, it also notes which system your computer has. What is said in rooms and games is
            not kept, and neither is your password, only a scrambled form of it that nobody can read. To keep strangers out, the backend remembers which
            computers you have used.</p>
            <p><b>The person who runs the game can read all of that, also your messages.</b></p>
            <p>This computer remembers your avatar's name and face, what you have begun to make, and your password until you log out. Whoever uses the computer
            under the same user name can get at them.</p>
            <p>Everything else is in the backend's data folder. When you delete your account, it is removed after {DeletedLogins.GracePeriod.Days} days. Until
            then you can take it back: log in with your password. Safety copies last a few days longer, and an e-mail goes at the next start after its link has
            ended.</p>
            """)),
        new("Staying safe", Html.Of($"""
            <p>Never tell anybody your real name, where you live, your school or your password. Never agree to meet somebody from the game.</p>
            <p>If something feels wrong, leave the room and tell an adult you trust.</p>
            """)),
        new("How competitions work", Html.Of($"""
            <p>Enter one of your own creations while the competition is open. Everybody must be able to see it, and it can only be in one competition at a time.</p>
            <p>While it takes part it stays as it is. You can take it back whenever you like, except on the day on which the winners are chosen.</p>
            <p>The entry with the most hearts wins. If two have the same number, the one that was entered first wins.
            Hearts count from players who are registered and had played on two days before the competition began. The best ten get a prize.</p>
            """)),
        new("VIP", Html.Of($"""
            <p>VIPs get coins and diamonds with each payment, can buy things that are only for VIPs, and can show more creations in a day.</p>
            <p>A subscription is renewed, and paid for again, when its time is over. You can end it under Settings, My account, My VIP; you keep the days that
            you have paid for. To change to another plan, end the one that you have, and then choose the new one in the VIP shop.</p>
            <p>Deleting your account ends the subscription too.</p>
            <p>Is something missing that you have paid for? Clothes and pets wait under "Your rewards" until you claim them. VIP days begin at once.</p>
            """)),
        new("Forgot your password?", Html.Of($"""
            <p>Choose "I forgot my password" in the game and give your avatar's name and the e-mail address that you have confirmed,
            or that of the parents who have allowed you to chat.
            The flag must show your avatar's country. The link in the e-mail works once, for an hour.</p>
            <p>Without such an address, ask the person who runs this game. At home, close the game and start it with these words after its name:
            <b>--password</b> and the name of your avatar.</p>
            {MailsInEnglish}
            """)),
        new("Contact", Html.Of($"<p>This is a local backend, which has no support desk. Ask the person who runs it.</p>")),
        new("For parents", Html.Of($"""
            <p>Until your child is old enough to decide alone, it can chat only after you have agreed through the link in our e-mail. Bad words are
            filtered.</p>
            {MailsInEnglish}
            """)));

    private static readonly HelpTexts German = new(
        "de", "Hilfe", "Alle Hilfeseiten", GermanRules,
        new("Nutzungs\u00ADbedingungen", Html.List([.. GermanRules, "Ein Kind darf erst chatten, wenn seine Eltern zugestimmt haben."])),
        new("Datenschutz", Html.Of($"""
            <p>Das Backend speichert den Namen und das Land deines Avatars, was er besitzt, kauft, macht und mag, seine Freunde und wen du blockiert hast, was du
            anderen schreibst oder meldest, wann du spielst, welche Werke du dir ansiehst und wo in der Stadt du zuletzt warst, dein Geburtsjahr und vielleicht
            den Monat und die E-Mail-Adressen, die du angibst. Schreibst du, wie dir das Spiel gefällt, notiert es auch, welches System dein Computer hat. Was
            in Räumen und Spielen gesagt wird, behält es nicht, und auch dein Passwort nicht, nur eine verschlüsselte Form davon, die niemand lesen kann. Damit
            niemand Fremdes hereinkommt, merkt es sich, welche Computer du benutzt hast.</p>
            <p><b>Die Person, die das Spiel leitet, kann das alles lesen, auch deine Nachrichten.</b></p>
            <p>Dieser Computer merkt sich den Namen und das Gesicht deines Avatars, was du angefangen hast, und dein Passwort, bis du dich abmeldest. Wer ihn
            unter demselben Benutzernamen benutzt, kommt da heran.</p>
            <p>Alles andere liegt im Datenordner des Backends. Wenn du dein Konto löschst, wird es nach {DeletedLogins.GracePeriod.Days} Tagen entfernt.
            Bis dahin kannst du es zurückholen: Melde dich mit deinem Passwort an. Sicherungskopien bleiben ein paar Tage länger, und eine Mail verschwindet
            beim nächsten Start, sobald ihr Link nicht mehr funktioniert.</p>
            """)),
        new("Sicher bleiben", Html.Of($"""
            <p>Verrate niemandem deinen echten Namen, wo du wohnst, deine Schule oder dein Passwort. Verabrede dich nie mit jemandem aus dem Spiel.</p>
            <p>Wenn sich etwas nicht richtig anfühlt, verlass den Raum und sag es einem Erwachsenen, dem du vertraust.</p>
            """)),
        new("So gehen Wettbewerbe", Html.Of($"""
            <p>Melde eines deiner eigenen Werke an, solange der Wettbewerb offen ist. Alle müssen es sehen können, und es kann immer nur an einem Wettbewerb teilnehmen.</p>
            <p>Solange es teilnimmt, bleibt es, wie es ist. Du kannst es jederzeit zurückziehen, außer an dem Tag, an dem die Gewinner ausgesucht werden.</p>
            <p>Das Werk mit den meisten Herzen gewinnt, bei gleich vielen das, das zuerst da war. Es zählen die Herzen von allen, die registriert sind und schon
            vor dem Beginn an zwei Tagen gespielt haben. Die besten zehn bekommen einen Preis.</p>
            """)),
        new("VIP", Html.Of($"""
            <p>VIPs bekommen mit jeder Zahlung Münzen und Diamanten, dürfen kaufen, was es nur für sie gibt, und können am Tag mehr Werke zeigen.</p>
            <p>Ein Abo verlängert sich von selbst und wird dann wieder bezahlt. Du beendest es unter Einstellungen, Mein Konto, Mein VIP; die bezahlten Tage
            bleiben dir. Wenn du ein anderes möchtest, beende erst dein jetziges und wähle dann das neue im VIP-Shop.</p>
            <p>Wenn du dein Konto löschst, endet auch das Abo.</p>
            <p>Fehlt etwas, das du bezahlt hast? Kleidung und Haustiere warten unter „Deine Belohnungen“, bis du sie abholst. VIP-Tage beginnen sofort.</p>
            """)),
        new("Passwort vergessen?", Html.Of($"""
            <p>Klick im Spiel auf „Ich habe mein Passwort vergessen“. Gib den Namen deines Avatars an und die E-Mail-Adresse, die du bestätigt hast, oder die
            deiner Eltern, die dir das Chatten erlaubt haben. Die Flagge muss das Land deines Avatars zeigen. Der Link in der Mail funktioniert nur einmal und
            nur eine Stunde lang.</p>
            <p>Wenn du keine solche Adresse hast, frag die Person, die euer Spiel leitet. Zu Hause schließt du das Spiel und startest es mit diesen Wörtern
            hinter seinem Namen: <b>--password</b> und der Name deines Avatars.</p>
            {MailsInGerman}
            """)),
        new("Kontakt", Html.Of($"<p>Dieses lokale Backend hat keinen Kundendienst. Frag die Person, die es betreibt.</p>")),
        new("Für Eltern", Html.Of($"""
            <p>Bis Ihr Kind alt genug ist, um selbst zu entscheiden, kann es nur chatten, wenn Sie über den Link in unserer Mail zugestimmt haben. Schimpfwörter
            werden herausgefiltert.</p>
            {MailsInGerman}
            """)));

    /// <summary>
    /// The code is that of the language, "da", not that of the country, "dk", by which Helpline
    /// chooses its Danish page. It must equal the code that In matches, because HelpCentre builds
    /// links from it: /hc/da leads back to this instance, while /hc/dk would show English. It also
    /// becomes the lang attribute of the page, by which browsers choose hyphenation and screen
    /// readers their voice.
    /// </summary>
    private static readonly HelpTexts Danish = new(
        "da", "Hjælp", "Alle hjælpesider", DanishRules,
        new("Vilkår", Html.List([.. DanishRules, "Et barn må først chatte, når en forælder har sagt ja."])),
        new("Privatliv", Html.Of($"""
            <p>Backenden gemmer din avatars navn og land, hvad den ejer, køber, laver og elsker, dens venner, og hvem du har blokeret, det, du skriver til andre
            eller anmelder, hvornår du spiller, hvilke værker du ser på, og hvor i byen du sidst var, dit fødselsår og måske din fødselsmåned og de mailadresser,
            du oplyser. Skriver du, hvad du synes om spillet, noterer den også, hvilket system din computer har. Det, der bliver sagt i rum og spil, gemmer den
            ikke. Din adgangskode gemmer den heller ikke, kun en kodet udgave, som ingen kan læse. For at holde fremmede ude husker den, hvilke computere du har
            brugt.</p>
            <p><b>Den, der står for spillet, kan læse det hele, også dine beskeder.</b></p>
            <p>Denne computer husker din avatars navn og ansigt, det, du er begyndt på, og din adgangskode, til du logger ud. Alle, der bruger computeren med
            samme brugernavn, kan finde det.</p>
            <p>Alt andet ligger i backendens datamappe. Når du sletter din konto, bliver det fjernet efter {DeletedLogins.GracePeriod.Days} dage. Indtil da kan
            du få den tilbage: Log ind med din adgangskode. Sikkerhedskopier bliver liggende nogle dage længere, og en mail forsvinder ved næste start, når dens
            link er udløbet.</p>
            """)),
        new("Pas på dig selv", Html.Of($"""
            <p>Fortæl aldrig nogen dit rigtige navn, hvor du bor, din skole eller din adgangskode. Aftal aldrig at mødes med nogen fra spillet.</p>
            <p>Hvis noget føles forkert, så forlad rummet, og sig det til en voksen, du stoler på.</p>
            """)),
        new("Sådan virker konkurrencer", Html.Of($"""
            <p>Tilmeld et af dine egne værker, mens konkurrencen er åben. Alle skal kunne se det, og det kan kun være med i én konkurrence ad gangen.</p>
            <p>Mens det er med, bliver det, som det er. Du kan trække det tilbage, når du vil, undtagen på den dag, hvor vinderne kåres.</p>
            <p>Værket med flest hjerter vinder. Har to lige mange, vinder det, der kom først.
            Hjerter tæller fra spillere, der er tilmeldt og havde spillet på to dage, før konkurrencen begyndte. De ti bedste får en præmie.</p>
            """)),
        new("VIP", Html.Of($"""
            <p>VIP'er får mønter og diamanter ved hver betaling, må købe det, der kun er til dem, og kan vise flere værker om dagen.</p>
            <p>Et abonnement bliver betalt igen, når tiden er gået. Du opsiger det under Indstillinger, Min konto, Min VIP; du beholder de dage, du har betalt
            for. Vil du have et andet, så opsig først det, du har, og vælg så det nye i butikken under Abonnementer.</p>
            <p>Når du sletter din konto, stopper abonnementet også.</p>
            <p>Mangler der noget, du har betalt for? Tøj og kæledyr venter under »Dine belønninger«, til du henter dem. VIP-dage begynder med det samme.</p>
            """)),
        new("Har du glemt din adgangskode?", Html.Of($"""
            <p>Vælg »Jeg har glemt min adgangskode« i spillet. Skriv din avatars navn og den mailadresse, du har bekræftet,
            eller dine forældres, hvis de har givet dig lov til at chatte.
            Flaget skal vise din avatars land. Linket i mailen virker én gang og i en time.</p>
            <p>Har du ikke sådan en adresse, så spørg den, der står for jeres spil. Hjemme lukker du spillet og starter det med disse ord efter dets navn:
            <b>--password</b> og navnet på din avatar.</p>
            {MailsInDanish}
            """)),
        new("Kontakt", Html.Of($"<p>Denne lokale backend har ingen kundeservice. Spørg den, der driver den.</p>")),
        new("Til forældre", Html.Of($"""
            <p>Indtil dit barn er gammelt nok til selv at bestemme, kan det kun chatte, hvis du har sagt ja gennem linket i vores mail. Grimme ord bliver
            fjernet.</p>
            {MailsInDanish}
            """)));

    /// <summary>The pages by the ends of their addresses, to which the game links.</summary>
    public IReadOnlyDictionary<string, Page> Pages { get; } = new Dictionary<string, Page>
    {
        ["articles/213892145"] = Terms,
        ["articles/213208965"] = Privacy,
        ["articles/209992885"] = Safety,
        ["articles/competition-rules"] = Competitions,
        ["articles/5209369977490"] = Vip,
        [$"articles/{PasswordArticle}"] = Password,
        ["requests/new"] = Contact,
    };

    /// <param name="languages">The language part of a page's address, such as "de" or "en-gb", or what a browser asks for, such as "de-DE,en;q=0.5".</param>
    public static HelpTexts In(string languages) => languages.Split('-', ',')[0] switch
    {
        "de" => German,
        "da" => Danish,
        _ => English,
    };

    /// <summary>
    /// The title is plain text and is escaped wherever it is inserted, in the heading as well as in
    /// the list of links. The body is finished markup and is inserted unchanged, so values from
    /// elsewhere must have gone through Html.Of when it was made. Neither changes later, which lets
    /// requests share one page.
    /// </summary>
    internal sealed record Page(string Title, Html Body);
}
