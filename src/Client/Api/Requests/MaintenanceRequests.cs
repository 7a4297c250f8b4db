using Orvane.Model.Api;

// One class for each call, in a namespace for each step of its path.

namespace Orvane.Network.Maintenance
{
    public sealed class StatusRequest() : ApiRequest<MaintenanceStatusResult>(ApiPath.MAINTENANCE_STATUS);
}
