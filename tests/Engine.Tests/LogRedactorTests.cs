namespace Engine.Tests;

public sealed class LogRedactorTests
{
    [Theory]
    [InlineData("""{"name":"anna","Password":"pa\"ss, 1","age":9}""", """{"name":"anna","Password":***,"age":9}""")]
    [InlineData("""body: {\"refreshToken\":\"abc\",\"id\":1}""", """body: {\"refreshToken\":***,\"id\":1}""")]
    [InlineData("""{"tokens":["a","b"],"clientSecret" : 12}""", """{"tokens":***,"clientSecret" : ***}""")]
    [InlineData("""{"password":"cut off in the mid""", """{"password":***""")]
    [InlineData("https://host/login?access_token=a.b-c&page=2", "https://host/login?access_token=***&page=2")]
    [InlineData("grant_type=password&client_secret=x%20y", "grant_type=password&client_secret=***")]
    [InlineData("Login { Id = 3, Password = two words, Token = Info { AccessToken = x } }", "Login { Id = 3, Password = ***, Token = Info { AccessToken = *** } }")]
    [InlineData("Authorization: Bearer abc.def==", "Authorization: Bearer ***")]
    [InlineData("refused eyJhbGciOi.eyJzdWIi.c2ln for anna", "refused *** for anna")]
    [InlineData("http://anna:hidden@host/x", "http://***@host/x")]
    public void Secrets_are_cut_out_in_every_form_that_a_log_has_them(string text, string clean)
    {
        Assert.Equal(clean, LogRedactor.Clean(text));
        Assert.Equal(clean, LogRedactor.Clean(clean));
    }

    [Theory]
    [InlineData(@"C:\Users\Lilli Schneider", @"C:\Users\Lilli Schneider\AppData\x.bin is out of reach", @"~\AppData\x.bin is out of reach")]
    [InlineData(@"C:\Users\Lilli Schneider", @"{""path"":""c:\\users\\lilli schneider\\x""}", @"{""path"":""~\\x""}")]
    [InlineData(@"C:\Users\Lilli Schneider", @"C:\Users\LILLIS~1\AppData\Local\Temp", @"~\AppData\Local\Temp")]
    [InlineData("/home/lilli", "'/home/lilli/.cache' and file:///home/lilli", "'~/.cache' and file:~")]
    [InlineData("/home/lilli", "/home/lillian, https://town.example/home/lilli", "/home/lillian, https://town.example/home/lilli")]
    [InlineData("/", "/var/lib", "/var/lib")]
    public void The_folder_of_the_user_has_no_name(string home, string text, string clean) => Assert.Equal(clean, LogRedactor.FindFolder(home).Replace(text, "~"));

    [Fact]
    public void The_present_user_is_not_named() =>
        Assert.Equal("~/x", LogRedactor.Clean(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) + "/x"));

    [Theory]
    [InlineData("SecurityTokenExpiredException: Lifetime validation failed")]
    [InlineData("   at Zephra.Net.TokenService.Send(CancellationToken token) in /src/GetToken.cs:line 12")]
    [InlineData("GetToken.cs:12 at Send ()")]
    [InlineData("""{"error":"invalid_token","code":401}""")]
    [InlineData("Authorization failed, the password is too short")]
    public void What_only_speaks_of_secrets_stays(string text) => Assert.Equal(text, LogRedactor.Clean(text));

    [Theory]
    [InlineData("token")]
    [InlineData("eyJhbGciOi-")]
    [InlineData("token\\\\")]
    [InlineData("/")]
    public async Task A_long_text_of_a_stranger_does_not_stop_the_program(string part)
    {
        var text = string.Concat(Enumerable.Repeat(part, 100_000));
        await Task.Run(() => LogRedactor.Clean(text)).WaitAsync(TimeSpan.FromSeconds(20));
    }
}
