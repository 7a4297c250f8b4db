using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Tests;

public sealed class SeasonFixture : ServerFixture
{
    /// <summary>Until this ends, the next rows are being made.</summary>
    public Task Making { get; set; } = Task.CompletedTask;

    int version = 1;

    protected override void PublishNext(string folder)
    {
        Making.Wait();
        SmallWorld.Publish(folder, $"m{++version}");
    }
}

public class PublicationTests(SeasonFixture season) : IClassFixture<SeasonFixture>
{
    [Fact]
    public void What_is_saved_is_loaded_and_counts_once_published()
    {
        string folder = Directory.CreateTempSubdirectory("orvane").FullName;
        try
        {
            var publication = new Publication(folder);
            Assert.Equal("", publication.Status.MasterVersion);

            var master = new Tables();
            master
                .Of<Food>()
                .SetObjectArray([
                    new Food
                    {
                        id = 850001,
                        name = "焼き栗",
                        value = 300,
                    },
                ]);
            publication.SaveTables(
                "m1",
                master,
                new ServerTables
                {
                    Enemies =
                    [
                        new EnemyStrength
                        {
                            EnemyId = 7,
                            Hp = 90,
                            Stats = [1, 2, 3, 4, 5, 6, 7, 8],
                        },
                    ],
                    Visitors = [new OtherPlayer { NickName = "ハル", StyleId = 110101 }],
                }
            );
            publication.Publish(new StatusResult { MasterVersion = "m1", AssetsVersion = "a1" });

            var (loaded, server) = publication.LoadTables(publication.Status.MasterVersion);
            Assert.Equal("焼き栗", loaded.Get<Food>(850001)!.name);
            Assert.Equal(8, server.Enemies[0].Stats[7]);
            Assert.Equal("ハル", server.Visitors[0].NickName);
            Assert.Equal(1001, server.Starter.FormationId);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    [Fact]
    public async Task The_next_events_come_with_a_visit_to_the_town_or_a_start_from_the_title_while_the_server_runs()
    {
        const string VERSION = "X-Orvane-Master-Version";
        var device = await season.NewPlayer();
        device.Headers[VERSION] = "m1";
        await device.Post(ApiPath.HOME_INFO);
        var today = Season.DayAt(DateTime.Now);
        var next = Season.EditionOf(today.AddDays(Season.EditionDays)).ToDateTime(TimeOnly.MinValue, DateTimeKind.Local);
        foreach (string night in new[] { "-00:01", "00:01", "03:59" })
        {
            season.Server.Clock.Set(next + TimeSpan.Parse(night));
            await device.Post(ApiPath.HOME_INFO);
        }
        season.Server.Clock.Set(next.AddHours(4));

        // The bonuses of the new day wait for its rows.
        int lastDay = await LastDay();
        var making = new TaskCompletionSource();
        season.Making = making.Task;
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal(lastDay, await LastDay());
        making.SetResult();
        await device.Post(ApiPath.PLAYER_INFO);
        Assert.Equal((int)Code.DataOutOfDate, await device.Refused(ApiPath.HOME_INFO));
        device.Headers[VERSION] = "m2";
        await device.Post(ApiPath.HOME_INFO);
        Assert.Equal(lastDay + 1, await LastDay());

        season.Server.Clock.Set(next.AddDays(Season.EditionDays).AddHours(4));
        Assert.Equal("m3", (await device.Post(ApiPath.STATUS)).MasterVersion);

        async Task<int> LastDay() => (await season.Server.Peek())!.Logins.LastDay;
    }
}
