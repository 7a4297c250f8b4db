using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Server.Tests;

public class PublicationTests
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
}
