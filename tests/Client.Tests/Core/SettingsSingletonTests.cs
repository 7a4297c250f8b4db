namespace Orvane.Tests;

public class SettingsSingletonTests
{
    sealed class Settings : SOSingletonBase<Settings>
    {
        public static Action Making { get; set; } = () => { };

        public Settings() => Making();
    }

    [Fact]
    public void Settings_that_are_installed_during_the_first_access_stay()
    {
        var real = new Settings();
        // As the worker does that has just started the server.
        Settings.Making = () => Settings.Install(real);
        Assert.Same(real, Settings.I);
        Assert.Same(real, Settings.I);
    }
}
