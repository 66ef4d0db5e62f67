using LocalBackend.Account;

namespace LocalBackend.Tests.Account;

/// <summary>What the list holds back from children, and what it must leave alone.</summary>
public sealed class FilteredWordTests
{
    private static readonly WordFilter Filter = new(new ContentFiles(new LocalBackendOptions().ContentFolder));

    [Theory]
    // swearing, sexual words, insults and hate, as typed and in disguise
    [InlineData("what the fuck", "motherfuckers", "f u c k you", "f.u.c.k", "fuuuuck", "f*ck", "f**k off", "FVCK", "sh1t", "$hit", "b!tch", "a55hole", "you are an ass", "s e x", "s3xy", "send nudes", "pоrn")]
    [InlineData("stuuupid", "stuppid", "5tup1d", "s-t-u-p-i-d", "idi0t", "shutup", "you're ugly", "nobody likes you", "retard", "n1gger", "such a slut", "you dick: my dick")]
    [InlineData("So eine Scheiße", "sch3isse", "Arschloch", "Ar5chloch", "f i c k dich", "Hurensohn", "du Opfer", "Halt die Fresse", "halts maul", "ich hasse dich", "blööööd", "Missgeburt", "bist du behindert", "Spast", "schick Nacktbilder")]
    [InlineData("din taber", "hold kæft", "hold din kæft", "røvhul", "r ø v h u l", "sikke noget lort", "kælling", "jeg hader dig", "perker", "fisse", "vis mig dine patter", "du er så grim")]
    // taunts to hurt oneself and threats
    [InlineData("kill yourself", "k1ll urself", "go die", "pls kys", "drink bleach", "I will kill you", "geh sterben", "bring dich um", "häng dich auf", "gå ud og dø", "slå dig selv ihjel")]
    // contact, meeting, secrets
    [InlineData("0171 1234567", "+45 12 34 56 78", "12 34 56 78", "555-123-4567", "01711234567", "anna@home.example", "anna (at) home dot com", "Hauptstraße 12", "Nørregade 5", "12 Apple Road")]
    [InlineData("what's your address", "where do you live", "wo wohnst du", "hvor bor du", "gib mir deine Nummer", "let's meet irl", "wollen wir uns in echt treffen", "skal vi mødes i virkeligheden", "don't tell your parents", "sag das nicht deinen Eltern", "send me a picture of you")]
    public void The_filter_holds_back_what_harms_children(params string[] texts) =>
        Assert.Equal("", string.Join(" | ", texts.Where(text => Filter.Find(text, isTrusted: true).Count == 0)));

    [Theory]
    [InlineData("The class must pass the bass and the glass", "An assassin's assistant in the grass", "peacock, cocktail and cockatoo", "Sussex and Essex", "analyse the canal", "a shiitake mushroom", "My pen is blue", "grape and drapes", "He rapped", "a looser shirt", "blue tits in the garden", "my cat is a pussy cat", "a fickle friend", "Scunthorpe", "the title of the constitution", "Dickens", "a dumbbell", "stupidly nice")]
    [InlineData("shall we meet at the fountain and then walk to the beach together?", "meet me at the pet house", "tell your parents", "did you hurt yourself?", "I'll find you!", "you are my number one fan", "I go to school", "your fat cat is cute", "follow me!", "see you after school", "let's go to the other side", "I have 1.000.000 coins", "at 10:30 on 24.12.2026", "05.01.2030", "1 2 3 4 5 6 7 8 9 10", "2 + 2 = 4", "A* for you", "*hugs*", "gr8 m8", "wow!!!! :-)", "xoxo <3", "I have 1234 coins")]
    [InlineData("Das Buch ist dick und die Lampe hell", "Der Hund wedelt mit dem Schwanz", "Der Vogel folgt den Vögeln", "Ich höre dich", "ein Ass im Ärmel", "Pik Dame", "ein schwarzer Rappe", "Marsch und Barsch", "wichtig, Wichtel und Wicht", "Tasse, Kasse und Rassel", "sechs Dachse", "Auf der anderen Seite", "Sag es deinen Eltern", "Ich bringe dich nach Hause", "Ich wohne in der Stadt", "Das ist eklig", "meine Nummer eins", "Spielplatz 3", "Hurra, Opferfest!", "Die Schule ist aus", "Kannst du mich tragen?")]
    [InlineData("Er det slut nu?", "Så er det slut", "Jeg fik en gave", "god fart", "mit bedste fag", "kys og kram", "den er blød", "der er blod", "vi taber måske", "hvor er din gris?", "et smart knep", "en bolle med smør", "fede sko!", "på den anden side", "mine haver", "seks æg", "min nummer et", "Jeg bor på landet", "fortæl det til dine forældre", "tag tøjet på", "jeg rapper")]
    [InlineData("Anna", "Ben", "Dick", "Jude", "Fanny", "Randy", "Willy", "Gaya", "Titus", "Cassie", "Sexton", "Arsen", "Analena", "Pippi", "Kassandra", "Mikkel", "Rasmus", "Søren", "Jürgen", "Hansi", "Lotte", "Pia", "Fatima", "Mohammed", "Nadia", "Isis", "Osama", "Ludger", "Gretchen", "Assia", "Cumali", "Shitara", "Penelope", "Dumitru", "Fikret")]
    public void The_filter_leaves_harmless_words_alone(params string[] texts) =>
        Assert.Equal("", string.Join(" | ", texts.Select(text => Filter.Clean(text, isTrusted: false)).Where(text => text.Contains('#'))));

    [Fact]
    public Task The_filter_answers_in_time_however_a_text_is_made()
    {
        // A message or a title has some hundred signs, a document some thousand.
        string[] parts = ["a", "s", "*", ". ", "i hate.", "f*", "1 ", "0-", "a@", "sss ", "(at)"];
        return Task.Run(() => Array.ForEach(parts, part => Filter.Find(string.Concat(Enumerable.Repeat(part, 5_000 / part.Length)), isTrusted: false)))
            .WaitAsync(TimeSpan.FromSeconds(20));
    }
}
