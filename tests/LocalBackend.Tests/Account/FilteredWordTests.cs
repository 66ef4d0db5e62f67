/*
 * Tests the word filter against the lists in the content folder, with no server in between. Nearly
 * all tests hand a text, a trust flag and the writer's language to Filter.Check and look at one
 * part of the answer: IsFiltered for what must be held back, the masked text in Shown for what
 * must pass, or Risk for how bad it is. Harmful samples are mostly paired with harmless ones that
 * look much like them, so a change to a list has to satisfy both sides. The last tests limit the
 * time and the length of what is read.
 */
using LocalBackend.Account;

namespace LocalBackend.Tests.Account;

/// <summary>What the list holds back from children, and what it must leave alone.</summary>
public sealed class FilteredWordTests
{
    /// <summary>
    /// One filter serves all tests of the class, so the lists are read once. They come from the
    /// folder that the default options name, which means that an edit to the content can make these
    /// tests fail without any change to the code.
    /// </summary>
    private static readonly WordFilter Filter = new(new ContentFiles(new LocalBackendOptions().ContentFolder));

    /// <summary>
    /// Each row is one test with many texts. Those that slip through are joined and compared with
    /// an empty string, so a failure names all of them and not just the first. The language is "en"
    /// throughout, so German and Danish insults must be caught for a writer of English too. Samples
    /// come plain and in disguise: letters spread by spaces or dots, digits and signs in place of
    /// letters, letters doubled or left out, and accents. They are checked as trusted, while the
    /// harmless ones below are checked as not trusted.
    /// </summary>
    [Theory]
    // swearing, sexual words, insults and hate, as typed and in disguise
    [InlineData("what the fuck", "motherfuckers", "f u c k you", "f.u.c.k", "fuuuuck", "f*ck", "f**k off", "FVCK", "sh1t", "$hit", "b!tch", "a55hole", "you are an ass", "s e x", "s3xy", "send nudes", "pоrn")]
    [InlineData("stuuupid", "stuppid", "5tup1d", "s-t-u-p-i-d", "idi0t", "shutup", "you're ugly", "nobody likes you", "retard", "n1gger", "such a slut", "you dick: my dick", "btch", "L O S E R", "you are a L O S E R", "u r a l o s e r", "an i.d.i.o.t")]
    [InlineData("fūck", "shīt", "īdĭōt", "ŝťŭpĩď")]
    [InlineData("So eine Scheiße", "sch3isse", "Arschloch", "Ar5chloch", "f i c k dich", "Hurensohn", "du Opfer", "Halt die Fresse", "halts maul", "ich hasse dich", "blööööd", "Missgeburt", "bist du behindert", "Spast", "schick Nacktbilder")]
    [InlineData("din taber", "hold kæft", "hold din kæft", "røvhul", "r ø v h u l", "sikke noget lort", "kælling", "jeg hader dig", "perker", "fisse", "vis mig dine patter", "du er så grim")]
    // taunts to hurt oneself and threats
    [InlineData("kill yourself", "k1ll urself", "go die", "pls kys", "drink bleach", "I will kill you", "kys", "I will beat you up", "I'll punch u in the face", "ich verprügel dich", "du kriegst eine auf die Fresse", "jeg tæver dig", "geh sterben", "bring dich um", "häng dich auf", "gå ud og dø", "slå dig selv ihjel")]
    // contact, meeting, secrets
    [InlineData("0171 1234567", "+45 12 34 56 78", "12 34 56 78", "555-123-4567", "01711234567", "anna@home.example", "anna (at) home dot com", "Hauptstraße 12", "Nørregade 5", "12 Apple Road")]
    [InlineData("what's your address", "where do you live", "wo wohnst du", "hvor bor du", "gib mir deine Nummer", "let's meet irl", "wollen wir uns in echt treffen", "skal vi mødes i virkeligheden", "don't tell your parents", "sag das nicht deinen Eltern", "send me a picture of you")]
    public void The_filter_holds_back_what_harms_children(params string[] texts) =>
        Assert.Equal("", string.Join(" | ", texts.Where(text => !Filter.Check(text, isTrusted: true, "en").IsFiltered)));

    [Theory]
    [InlineData("The class must pass the bass and the glass", "An assassin's assistant in the grass", "peacock, cocktail and cockatoo", "Sussex and Essex", "analyse the canal", "a shiitake mushroom", "My pen is blue", "grape and drapes", "He rapped", "a looser shirt", "blue tits in the garden", "my cat is a pussy cat", "a fickle friend", "Scunthorpe", "the title of the constitution", "Dickens", "a dumbbell", "stupidly nice")]
    [InlineData("shall we meet at the fountain and then walk to the beach together?", "meet me at the pet house", "tell your parents", "did you hurt yourself?", "I'll find you!", "you are my number one fan", "I go to school", "your fat cat is cute", "follow me!", "see you after school", "let's go to the other side", "I have 1.000.000 coins", "at 10:30 on 24.12.2026", "05.01.2030", "1 2 3 4 5 6 7 8 9 10", "2 + 2 = 4", "A* for you", "*hugs*", "gr8 m8", "wow!!!! :-)", "xoxo <3", "I have 1234 coins", "I will beat you in the quiz", "we beat you!", "a b c d e f g", "I a m h e r e", "h a r d", "Y A S S")]
    [InlineData("Das Buch ist dick und die Lampe hell", "Der Hund wedelt mit dem Schwanz", "Der Vogel folgt den Vögeln", "Ich höre dich", "ein Ass im Ärmel", "Pik Dame", "ein schwarzer Rappe", "Marsch und Barsch", "wichtig, Wichtel und Wicht", "Tasse, Kasse und Rassel", "sechs Dachse", "Auf der anderen Seite", "Sag es deinen Eltern", "Ich bringe dich nach Hause", "Ich wohne in der Stadt", "Das ist eklig", "meine Nummer eins", "Spielplatz 3", "Hurra, Opferfest!", "Die Schule ist aus", "Kannst du mich tragen?", "Ich schlage dich im Quiz")]
    [InlineData("Er det slut nu?", "Så er det slut", "Jeg fik en gave", "god fart", "mit bedste fag", "den er blød", "der er blod", "vi taber måske", "hvor er din gris?", "et smart knep", "en bolle med smør", "fede sko!", "på den anden side", "mine haver", "seks æg", "min nummer et", "Jeg bor på landet", "fortæl det til dine forældre", "tag tøjet på", "jeg rapper", "jeg slår dig i quizzen")]
    [InlineData("Anna", "Ben", "Dick", "Jude", "Fanny", "Randy", "Willy", "Gaya", "Titus", "Cassie", "Sexton", "Arsen", "Analena", "Pippi", "Kassandra", "Mikkel", "Rasmus", "Søren", "Jürgen", "Hansi", "Lotte", "Pia", "Fatima", "Mohammed", "Nadia", "Isis", "Osama", "Ludger", "Gretchen", "Assia", "Cumali", "Shitara", "Penelope", "Dumitru", "Fikret", "Nazım", "Nazir", "Nazia", "Anuś", "Pratt", "Bonner")]
    // languages without a list of their own, whose accents make another word
    [InlineData("můj dům", "píš mi", "după masă", "numărăm până la trei", "cụm từ", "čipka", "prāts")]
    public void The_filter_leaves_harmless_words_alone(params string[] texts) =>
        Assert.Equal("", string.Join(" | ", texts.Select(text => Filter.Check(text, isTrusted: false, "en").Shown).Where(text => text.Contains('#'))));

    /// <summary>For each flag's language, what its list holds back and what it must leave alone.</summary>
    [Theory]
    [InlineData("da", "fck you|en fagot", "kys Mila|mange kys|kys og kram|kys fra Anna|kom så FCK|jeg spiller fagot")]
    [InlineData("fr", "retard Tim|sale fagot|ta gueule|connard|t'es trop moche|va te tuer|où habites-tu|t'habites où|ne le dis pas à tes parents|envoie-moi une photo de toi|c'est quoi ton numéro|sale arabe",
        "je suis en retard|désolé du retard|un fagot de bois|j'adore ta maison|tant pis, à plus tard|une douche chaude|ma chatte dort|un pissenlit|dis-le à tes parents|je suis crevé|mon numéro préféré, c'est 7|ferme la porte|tu es trop belle|pain au chocolat")]
    [InlineData("es", "kike|pedo|I molest you|eres muy fea|gilipollas|te odio|ojalá te mueras|¿dónde vives?|no se lo digas a tus padres|mándame una foto tuya|cállate|vete a tu país",
        "no me molestes|perdón por las molestias|mi primo Kike|huele a pedo|¿qué hora es?|la pared es de color negro|estoy débil|díselo a tus padres|mi casa está cerca|me gustan los años nuevos|con mi perro|hasta mañana|el pollo está rico")]
    [InlineData("nl", "Ihr Huren|hou je bek|klootzak|je bent echt lelijk|maak jezelf dood|waar woon je|zeg het niet tegen je ouders|stuur een foto van jezelf|krijg de kanker",
        "we praten morgen|hij praat zacht|een kussen op bed|mijn opa is doof|we huren een boot|kun je een fiets huren|dat is nuttig|een dik boek|eikels zoeken in het bos|zeg het tegen je ouders|jij bent vet goed|ik woon in een huis")]
    [InlineData("sv", "fick dich|you fagott|håll käften|din jävla idiot|du är så ful|gå och dö|var bor du|säg inte det till mamma|skicka en bild på dig|åk hem till ditt land",
        "jag fick sex katter|jag spelar fagott|vad gött|en lång svans|lite prat|ett stort fan|bra slut|en bok|säg det till mamma")]
    [InlineData("nb", "rape Mila|hold kjeft|din drittsekk|du er så stygg|drep deg selv|hvor bor du|ikke si det til moren din|send et bilde av deg",
        "kan du rape høyt|jeg har tre penner|litt prat|en myk pute|en lang svans|kutt i to|jeg er glad i deg|si det til moren din|en pen kjole|en god bok")]
    [InlineData("fi", "turpa kiinni|haista vittu|oot tosi ruma|tapa ittes|missä asut|älä kerro äidille|laita kuva susta|vihaan sua",
        "minun sisko|muovipussi ja pussi|minä saatan tulla|se tuntee minut|kerro äidille|puuta ja kiveä|juokse puulle|hyvää yötä|kukka ja kissa|en kuole tässä pelissä")]
    [InlineData("pl", "paki|zamknij się|ale jesteś głupi|głupek|zabij się|gdzie mieszkasz|nie mów mamie|wyślij swoje zdjęcie|nienawidzę cię",
        "mój dom|trzy paki chipsów|nowa paska do spodni|druga strona|mój telefon gra|powiedz mamie|krowa na łące|lubię cię|mam dwa koty|zamknij drzwi|gdzie jest plaża")]
    [InlineData("tr", "siktir git|gerizekalı|çok salaksın|kendini öldür|nerede oturuyorsun|annene söyleme|fotoğrafını at|senden nefret ediyorum",
        "sık sık oynarım|çok sıkıldım|nazik bir çocuk|kitap satan adam|dik dur|yemek piş|annene söyle|resmini göster|beni ekle|İyi geceler|ilk okul|arkadaşım ol")]
    public void Each_language_has_its_list_and_its_everyday_words(string language, string harmful, string harmless)
    {
        // The samples are cut at each bar and not trimmed, so spaces beside a bar would belong to
        // the text. Some hold words of another language that the writer's own language also knows:
        // for "nl", "Ihr Huren" must be held back here while "we huren een boot" must pass below.
        Assert.Equal("", string.Join(" | ", harmful.Split('|').Where(text => !Filter.Check(text, isTrusted: true, language).IsFiltered)));
        // The words around decide as well: for "sv", "fick dich" is held back above and "jag fick
        // sex katter" passes here, and for "pl" the same holds for "paki" alone and "trzy paki
        // chipsów". As Shown is searched for "#", no sample may bring one along.
        Assert.Equal("", string.Join(" | ", harmless.Split('|').Select(text => Filter.Check(text, isTrusted: false, language).Shown).Where(text => text.Contains('#'))));
    }

    /// <summary>The same words, written by somebody who speaks the first language and by somebody who speaks the second.</summary>
    [Theory]
    [InlineData("de", "da", "Wir fanden drei Schlüssel")]
    [InlineData("de", "da", "Küsse!")]
    [InlineData("da", "en", "FCK vandt")]
    [InlineData("da", "en", "kys og kram")]
    [InlineData("sv", "en", "en kyss")]
    [InlineData("nb", "en", "et kyss")]
    [InlineData("sv", "en", "sex")]
    [InlineData("nl", "de", "doof")]
    public void An_everyday_word_is_innocent_only_when_its_own_speakers_write_it(string ownLanguage, string otherLanguage, string text) => Assert.Equal(
        (false, true), (Filter.Check(text, isTrusted: false, ownLanguage).IsFiltered, Filter.Check(text, isTrusted: false, otherLanguage).IsFiltered));

    /// <summary>
    /// Insults and swearing answer 6, and texts that could lead somebody to the writer, such as a
    /// telephone number, answer 4. The last sample has both a question for the home and an insult
    /// and must answer 6, so the insult's number wins in a mixed text. Risk is compared as a plain
    /// number, so giving its values other numbers breaks this test even if the filter finds the
    /// same words.
    /// </summary>
    [Theory]
    [InlineData("you are stupid", 6)]
    [InlineData("shıt SHİT", 6)]
    [InlineData("add me on it", 4)]
    [InlineData("0171 1234567", 4)]
    [InlineData("where do you live, idiot?", 6)]
    public void The_author_learns_whether_his_words_are_bad_or_could_lead_somebody_to_him(string text, int risk) =>
        Assert.Equal(risk, (int)Filter.Check(text, isTrusted: false, "en").Risk);

    /// <summary>
    /// Only the time counts here, and the answers are thrown away. Each part is repeated to about
    /// 5,000 signs, so that a pattern which tries again from each sign would show by its slowness:
    /// "sss " is repeated 1,250 times, "i hate." 714 times.
    /// </summary>
    [Fact]
    public Task The_filter_answers_in_time_however_a_text_is_made()
    {
        // A message or a title has some hundred signs, a document some thousand.
        string[] parts = ["a", "s", "*", ". ", "i hate.", "f*", "1 ", "0-", "a@", "sss ", "(at)"];
        // Check runs to its end without awaiting, so it is moved to another thread; called
        // directly, it would return only when done and WaitAsync could not cut the waiting short.
        // The 20 seconds are for all parts together, and when they are over the test fails with a
        // TimeoutException, though the work itself is not stopped.
        return Task.Run(() => Array.ForEach(parts, part => Filter.Check(string.Concat(Enumerable.Repeat(part, 5_000 / part.Length)), isTrusted: false, "en")))
            .WaitAsync(TimeSpan.FromSeconds(20));
    }

    /// <summary>A thousand signs are quickly read, however they are made. Longer texts belong to works, where nobody writes like this.</summary>
    [Theory]
    [InlineData(1_000, false)]
    [InlineData(5_000, true)]
    public void A_long_text_whose_signs_could_all_be_many_letters_is_not_read_to_its_end(int length, bool isHidden) =>
        Assert.Equal(isHidden, Filter.Check(string.Concat(Enumerable.Repeat("1*|11", length / 5)), isTrusted: true, "en").IsFiltered);
}
